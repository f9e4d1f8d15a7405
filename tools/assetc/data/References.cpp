/*
 * Scans the game's sources line by line for quoted asset paths and looks each one up among the
 * planned outputs. checkReferences collects the source files and matches the names, while isThere
 * decides whether a name is covered. The plan therefore has to be filled before the scan.
 */
#include "tools/assetc/data/References.h"

#include <algorithm>
#include <fstream>
#include <regex>

namespace dov {

namespace fs = std::filesystem;

namespace {

/// The parts of a name before its first placeholder and after its last.
std::pair<std::string, std::string> ends(const std::string& name) {
    // Expects a '%' in the name. "images/a_%02d.png" gives "images/a_" and ".png"; anything
    // between two placeholders is ignored.
    const std::string last = name.substr(name.rfind('%'));
    return {name.substr(0, name.find('%')), last.substr(std::min(last.size(), last.find_first_of("ds") + 1))};
}

bool isThere(const Plan& plan, const std::string& name) {
    if (name.find('%') == std::string::npos) return plan.has(name);
    const auto [start, end] = ends(name);
    const auto& outputs = plan.outputs();
    // The outputs are sorted by name, so those with the same start lie side by side and the loop
    // can stop at the first that differs.
    for (auto file = outputs.lower_bound(start); file != outputs.end() && file->first.starts_with(start);
         ++file)
        if (file->first.ends_with(end)) return true;
    return false;
}

}  // namespace

void checkReferences(const Project& project, const fs::path& code) {
    if (!fs::is_directory(code)) return;
    static const std::regex names(
        R"re("((?:images|libs|extensions|animation|sounds|fonts|json|particles)/[^"\\]*\.[a-z0-9]{3,5})")re");
    std::vector<fs::path> files;
    for (const auto& file : fs::recursive_directory_iterator(code))
        if (file.path().extension() == ".cpp" || file.path().extension() == ".h")
            files.push_back(file.path());
    // A directory is listed in no fixed order; sorting keeps the order of the reports stable.
    std::sort(files.begin(), files.end());
    for (const fs::path& path : files) {
        std::ifstream file(path);
        int number = 0;
        for (std::string line; std::getline(file, line);) {
            number++;
            // Spares the costly regex on lines that can't hold a quoted path.
            if (line.find('/') == std::string::npos || line.find('"') == std::string::npos) continue;
            for (std::sregex_iterator name(line.begin(), line.end(), names), end; name != end; ++name)
                if (!isThere(project.plan, (*name)[1]) && !project.fontFiles.contains((*name)[1]))
                    project.report.missing({path.lexically_normal().string(), number},
                                           "the pack has no " + name->str(1));
        }
    }
}

}  // namespace dov
