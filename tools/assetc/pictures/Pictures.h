#pragma once

#include <map>
#include <string>

#include "tools/assetc/core/Project.h"

namespace dov {

/// The part of a picture that is stretched when it is drawn larger, counted from the upper left corner.
struct Slice {
    int x = 0, y = 0, width = 0, height = 0;
};

/// The slices defined in the picture lists, by the picture's path in the pack.
std::map<std::string, Slice> readSlices(Sources& sources);

/// Plans all pictures: those in the picture lists, and the SVG files outside "parts" that are in no list. A
/// listed picture is drawn by the SVG file at its own path or by the recipe on its line. If there is no
/// drawing yet, it gets a placeholder.
void planPictures(Project& project);

}  // namespace dov
