#pragma once

#include "tools/assetc/core/Project.h"

namespace dov {

/// Plans the file with the height and lower edge of each food in its large picture. The game needs them to
/// fill a dish from bottom to top while it cooks.
void planDishHeights(Project& project);

}  // namespace dov
