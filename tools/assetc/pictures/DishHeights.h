#pragma once

#include "tools/assetc/core/Project.h"

namespace dov {

/// Plans the file with the top and bottom of each food in its large picture, measured from the drawings. The
/// game needs them to fill the dish from its bottom to its top while it cooks.
void planDishHeights(Project& project);

}  // namespace dov
