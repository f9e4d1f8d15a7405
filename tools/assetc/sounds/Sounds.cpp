#include "tools/assetc/sounds/Sounds.h"

#include "assetc_versions.h"
#include "tools/assetc/sounds/Mp3.h"

namespace dov {

void planSounds(Project& project) {
    project.eachLine("sounds/list.txt", [&](const ListLine& line) {
        // PENDING(sounds): play "sounds/NAME.score" where it exists.
        const auto silence = [](Reader&) {
            return std::vector{mp3({std::vector<float>(samplesPerSecond / 5)})};
        };
        project.placeholders++;
        project.plan.add({{"sounds/" + line.words[0] + ".mp3"}, soundsVersion, silence, line.place});
    });
}

}  // namespace dov
