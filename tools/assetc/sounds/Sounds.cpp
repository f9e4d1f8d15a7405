/*
 * Plans one MP3 task for each score file and each line of the effects list. Both kinds share the
 * same steps, reading the instruments, building the score, mixing and encoding, and differ only in
 * the function that builds the score.
 */
#include "tools/assetc/sounds/Sounds.h"

#include <memory>

#include "assetc_versions.h"
#include "tools/assetc/sounds/Mix.h"

namespace dov {

namespace {

void addSound(Project& project, const std::string& name, const Place& place, const std::string& recipe,
              bool isMusic, const std::function<Score(const Score::Band&)>& read) {
    Task task{{"sounds/" + name + ".mp3"}, soundsVersion + recipe, {}, place, isMusic ? 1e8 : 1e5};
    // Captures copies, since the task is moved into the plan and can outlast this call.
    task.make = [=](Reader& reader) {
        const std::string file = "sounds/instruments.txt";
        const Score::Band band = Instrument::readAll(readList(reader.read(file), reader.shown(file)));
        return std::vector{mp3(mix(read(band), isMusic))};
    };
    project.plan.add(std::move(task));
}

}  // namespace

void planSounds(Project& project) {
    for (const std::string& file : project.sources.list("sounds", ".score")) {
        const std::string shown = project.sources.shown(file), text = *project.sources.find(file);
        // Cuts "sounds/" (7 characters) and ".score" (6) off the path, so "sounds/theme.score"
        // becomes "theme".
        addSound(project, file.substr(7, file.size() - 13), {shown}, text, true,
                 [=](const Score::Band& band) { return Score(readList(text, shown), band); });
    }
    project.eachLine("sounds/effects.txt", [&](const ListLine& line) {
        if (line.words.size() < 3) throw Fault(line.place, "a sound has a name, its seconds and voices");
        addSound(project, line.words[0], line.place, join(line.words, " "), false,
                 [=](const Score::Band& band) {
                     return Score(line, 2, readNumber(line.words[1], line.place), band);
                 });
    });
}

}  // namespace dov
