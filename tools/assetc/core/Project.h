#pragma once

#include <functional>
#include <map>
#include <set>
#include <string>

#include "tools/assetc/core/Plan.h"
#include "tools/assetc/core/Report.h"
#include "tools/assetc/core/Sources.h"
#include "tools/assetc/core/Text.h"
#include "tools/assetc/data/Tables.h"
#include "tools/assetc/pictures/Image.h"

namespace dov {

/// How a picture of the pack is drawn, for modules that include it in other files.
struct Drawing {
    std::string recipe;
    std::function<Image(Reader&)> draw;
};

/// What all modules share. Each module has a function `planSomething(Project&)` that reads its files and adds
/// tasks to the plan.
struct Project {
    Sources& sources;
    Report& report;
    Tables tables;
    Plan plan;
    /// The pictures by their path in the pack.
    std::map<std::string, Drawing> drawings;
    /// The names of all sections that some animation has.
    std::set<std::string> sections;
    /// The number of pictures that are still placeholders.
    int placeholders = 0;
    /// Maps the font names that the game uses to the fonts' own files, both as paths in the pack.
    std::map<std::string, std::string> fontFiles = {};

    /// Calls the function for each line of a list file, if that file exists. A fault that the function throws
    /// is reported and ends only that line.
    void eachLine(const std::string& file, const std::function<void(const ListLine&)>& read);
    void guarded(const std::function<void()>& step);
    /// Copies a file into the pack unchanged.
    void addCopy(const std::string& path, const std::string& file, const Place& place);
};

}  // namespace dov
