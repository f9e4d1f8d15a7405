#pragma once

#include "tools/assetc/core/Project.h"

namespace dov {

/// The file that tells the game where in its large picture a food stands, measured from the drawings: the
/// cooking pan fills the dish from its foot to its top.
void planDishHeights(Project& project);

}  // namespace dov
