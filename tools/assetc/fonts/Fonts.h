#pragma once

#include "tools/assetc/core/Project.h"

namespace dov {

/// Plans the fonts of "fonts/list.txt": copies of files from the system's font packages, and bitmap fonts
/// drawn from them with a gradient and an outline.
void planFonts(Project& project);

}  // namespace dov
