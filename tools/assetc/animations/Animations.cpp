#include "tools/assetc/animations/Animations.h"

#include <cmath>
#include <numbers>

#include "assetc_versions.h"
#include "tools/assetc/animations/Animation.h"
#include "tools/assetc/core/Text.h"
#include "tools/assetc/pictures/FrameSheet.h"

namespace dov {

namespace {

/// One line of the list: "Dog_common 200x170 🐕 wait run bark", for families with each= behind the size.
struct Entry {
    ListLine line;
    Size stage;
    std::string figure;
    std::vector<std::string> sections;
};

Animation standIn(const Entry& entry, Reader& reader) {
    Size size = entry.stage;
    const std::string side = numberText(std::min(size.width, size.height));
    const std::string drawing =
        "<svg><emoji is=\"" + entry.figure + "\" x=\"" + numberText(size.width / 2.0) + "\" y=\"" +
        numberText(size.height - readNumber(side, {}) / 2) + "\" size=\"" + side + "\"/></svg>";
    const std::string shown = entry.line.place.file + ":" + std::to_string(entry.line.place.line);
    Animation animation;
    animation.stage = size;
    animation.pictures.push_back(
        {"figure", renderSvg(expandDrawing(reader, drawing, shown, size, {}), size, {shown})});
    constexpr int frames = 25;
    for (const std::string& name : entry.sections) {
        Animation::Section section{name, {}};
        for (int i = 0; i < frames; i++) {
            const double squash = 1 - 0.03 * std::sin(2 * std::numbers::pi * i / (frames - 1));
            section.frames.push_back({{0, 0,
                                       Pose::around(size.width / 2.0, size.height, size.width / 2.0,
                                                    size.height, 0, 2 - squash, squash)}});
        }
        animation.sections.push_back(std::move(section));
    }
    return animation;
}

void addAnimation(Project& project, const Entry& entry, const std::string& name) {
    for (const std::string& section : entry.sections) project.sections.insert(section);
    const std::string path = "animation/sac/" + name;
    // PENDING(animations): take "animations/NAME.rig" where it exists.
    project.placeholders++;
    Task task{{path + ".sam", path + ".plist", path + ".png"}, {}, {}, entry.line.place};
    task.recipe = animationsVersion + join(entry.line.words, " ");
    task.weight = 4.0 * entry.stage.width * entry.stage.height;
    task.make = [=](Reader& reader) { return standIn(entry, reader).files(name); };
    project.plan.add(std::move(task));
}

void readAnimation(Project& project, const ListLine& line) {
    if (line.words.size() < 4)
        throw Fault(line.place, "an animation has a stage size, a figure and sections");
    Entry entry{line, readSize(line.words[1], line.place), {}, {}};
    size_t word = 2;
    std::string each;
    if (line.words[word].starts_with("each=")) each = line.words[word++].substr(5);
    entry.figure = line.words[word++];
    entry.sections.assign(line.words.begin() + static_cast<long>(word), line.words.end());
    if (each.empty()) return addAnimation(project, entry, line.words[0]);
    for (const int id : project.tables.ids(each, line.place))
        addAnimation(project, entry, replaced(line.words[0], "%d", std::to_string(id)));
}

/// "NAME PICTURE PICTURE…": several pictures of the pack in one sheet.
void readSheet(Project& project, const ListLine& line) {
    const std::string path = "animation/" + line.words[0];
    std::vector<std::pair<std::string, Drawing>> pictures;
    std::string recipe = animationsVersion;
    for (size_t i = 1; i < line.words.size(); i++) {
        const auto drawing = project.drawings.find("images/" + line.words[i] + ".png");
        if (drawing == project.drawings.end())
            throw Fault(line.place, "there is no picture " + line.words[i]);
        pictures.emplace_back(line.words[i] + ".png", drawing->second);
        recipe += drawing->second.recipe;
    }
    const std::string picture = line.words[0] + ".png";
    project.plan.add({{path + ".plist", path + ".png"},
                      recipe,
                      [=](Reader& reader) {
                          std::vector<FrameSheet::Frame> frames;
                          for (const auto& [name, drawing] : pictures)
                              frames.push_back({name, drawing.draw(reader)});
                          const FrameSheet sheet(std::move(frames));
                          return std::vector{sheet.plist(picture), sheet.png()};
                      },
                      line.place});
}

}  // namespace

void planAnimations(Project& project) {
    project.eachLine("animations/list.txt", [&](const ListLine& line) { readAnimation(project, line); });
    project.eachLine("animations/sheets.txt", [&](const ListLine& line) { readSheet(project, line); });
}

}  // namespace dov
