#pragma once

#include <string>
#include <vector>

#include "tools/assetc/animations/Puppet.h"
#include "tools/assetc/core/Project.h"

namespace dov {

/// An animation of the pack.
struct Actor {
    std::string name;
    Place place;
    Puppet puppet;
    /// All that shapes it except for the files that its drawings hold.
    std::string recipe;
};

/// All that "animations/list.txt" names, dressed and ready to play.
std::vector<Actor> readCast(Project& project);

/// All animations of characters, and the sheets for simple ones that "animations/sheets.txt" names.
void planAnimations(Project& project);

}  // namespace dov
