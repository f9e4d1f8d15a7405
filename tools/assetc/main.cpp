// Builds the asset pack from the sources in assets/; assets/README.md describes them.

#include <cstdlib>
#include <iostream>

#include "tools/assetc/animations/Animations.h"
#include "tools/assetc/animations/Strips.h"
#include "tools/assetc/data/Documents.h"
#include "tools/assetc/data/References.h"
#include "tools/assetc/data/Rules.h"
#include "tools/assetc/fonts/Fonts.h"
#include "tools/assetc/pictures/ContactSheet.h"
#include "tools/assetc/pictures/DishHeights.h"
#include "tools/assetc/pictures/Pictures.h"
#include "tools/assetc/sounds/Sounds.h"

using namespace dov;
namespace fs = std::filesystem;

namespace {

constexpr const char* usage =
    "assetc [--strict] ASSETS PACK        builds the pack; --strict: missing assets are errors\n"
    "assetc --sheet FOLDER ASSETS PACK [PART]    shows all pictures whose path contains PART on a few pages\n"
    "assetc --strip FOLDER ASSETS [PART]         shows frames of all animations whose name contains PART\n";

// The first variable that is set decides: with only HOME=/home/me, the cache is
// /home/me/.cache/dovrelin. Without either, it goes to the system's folder for temporary files.
fs::path cacheFolder() {
    if (const char* folder = std::getenv("XDG_CACHE_HOME")) return fs::path(folder) / "dovrelin";
    if (const char* home = std::getenv("HOME")) return fs::path(home) / ".cache" / "dovrelin";
    return fs::temp_directory_path() / "dovrelin-cache";
}

// Works in three stages: read the tables, let each part add its tasks to the plan, then check and
// run it. Returns the exit code, 1 if any errors were reported.
int makePack(const fs::path& assets, const fs::path& pack, bool isStrict) {
    if (!fs::is_directory(assets)) throw Fault({assets.string()}, "is not a folder");
    Report report(isStrict);
    Sources sources(assets);
    Project project{sources, report, {}, {}, {}, {}};
    project.tables.read(sources, report);
    if (report.hasErrors()) return 1;  // otherwise, every reference to an invalid row would be reported, too
    planPictures(project);
    // Goes through `project.drawings`, so the pictures have to be planned before.
    planDishHeights(project);
    planAnimations(project);
    planSounds(project);
    planFonts(project);
    planDocuments(project);
    project.tables.plan(project.plan);
    // Looks up the files that the tables name in the plan, so everything that adds files has to
    // come before it.
    project.tables.check(project.plan, project.sections, report);
    checkRules(project.tables, report);
    checkReferences(project, assets / ".." / "game");

    // Runs even if the checks have reported errors; these still make the exit code 1.
    const Plan::Outcome outcome = project.plan.run(sources, pack, cacheFolder(), report);
    // A build in which nothing was made prints no summary.
    if (outcome.made > 0)
        std::cerr << "Asset pack: " << outcome.files << " files, " << outcome.made << " rebuilt, "
                  << project.placeholders << " placeholders\n";
    return report.hasErrors() ? 1 : 0;
}

}  // namespace

int main(int count, char** words) {
    std::vector<std::string> arguments(words + 1, words + count);
    try {
        // The folder for the pages comes before the assets and the pack. An empty PART is
        // contained in every path and so selects all pictures.
        if (arguments.size() >= 4 && arguments[0] == "--sheet") {
            Sources sources(arguments[2]);
            drawContactSheets(sources, arguments[3], arguments[1], arguments.size() > 4 ? arguments[4] : "");
            return 0;
        }
        if (arguments.size() >= 3 && arguments[0] == "--strip") {
            Report report(true);
            Sources sources(arguments[2]);
            Project project{sources, report, {}, {}, {}, {}};
            // Only the tables are read here; nothing is planned or written to a pack.
            project.tables.read(sources, report);
            drawStrips(project, arguments[1], arguments.size() > 3 ? arguments[3] : "");
            return report.hasErrors() ? 1 : 0;
        }
        const bool isStrict = !arguments.empty() && arguments[0] == "--strict";
        // Once the option is removed, both forms of the command have exactly two arguments left.
        if (isStrict) arguments.erase(arguments.begin());
        // Also catches "--sheet" and "--strip" with too few arguments, which fall through to here,
        // and unknown options. Wrong usage returns 2, to tell it from a failed build.
        if (arguments.size() != 2 || arguments[0].starts_with("-")) {
            std::cerr << usage;
            return 2;
        }
        return makePack(arguments[0], arguments[1], isStrict);
    } catch (const std::exception& problem) {
        // A fault knows the file it is about, and the message starts with it. Other exceptions
        // have no place, so the tool's name is shown instead.
        const auto* fault = dynamic_cast<const Fault*>(&problem);
        std::cerr << (fault ? fault->place.file : "assetc") << ": error: " << problem.what() << '\n';
        return 1;
    }
}
