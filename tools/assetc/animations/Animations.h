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
    /// For the cache key: everything that affects the result, except the files of the drawings.
    std::string recipe;
};

/// Reads all animations of "animations/list.txt", with their costumes.
std::vector<Actor> readCast(Project& project);

/// Plans all animations of characters, and the sprite sheets of "animations/sheets.txt" for simple ones.
void planAnimations(Project& project);

}  // namespace dov
