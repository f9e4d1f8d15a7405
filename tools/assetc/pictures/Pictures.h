#pragma once

#include "tools/assetc/core/Project.h"

namespace dov {

/// All pictures: those that the lists name, drawn by a recipe on the same line or by an SVG file at the
/// picture's own path, and SVG files that no list names. What nobody has drawn yet gets a stand-in of the
/// right size.
void planPictures(Project& project);

}  // namespace dov
