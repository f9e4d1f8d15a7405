#pragma once

#include <string>
#include <vector>

#include "tools/assetc/animations/Puppet.h"
#include "tools/assetc/core/Project.h"

namespace dov {

struct Actor {
    std::string name;
    Place place;
    Puppet puppet;
    /// For the cache key: the rig, the line of the list and the looks of the pieces.
    std::string recipe;
};

/// Reads all animations of "animations/list.txt", with their costumes.
std::vector<Actor> readCast(Project& project);

/// Plans the animations of "animations/list.txt", and the frame-by-frame ones of "animations/sheets.txt".
void planAnimations(Project& project);

}  // namespace dov
