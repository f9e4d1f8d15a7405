#pragma once

#include <map>
#include <string>

#include "tools/assetc/core/Project.h"

namespace dov {

/// The part of a picture that is stretched when it is drawn larger, counted from the upper left corner.
struct Slice {
    int x = 0, y = 0, width = 0, height = 0;
};

/// The slices that the lists give, by the picture's path in the pack.
std::map<std::string, Slice> readSlices(Sources& sources);

/// All pictures: those that the lists name, drawn by a recipe on the same line or by an SVG file at the
/// picture's own path, and SVG files that no list names. What nobody has drawn yet gets a stand-in of the
/// right size.
void planPictures(Project& project);

}  // namespace dov
