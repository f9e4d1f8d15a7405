#pragma once

#include "tools/assetc/core/Project.h"

namespace dov {

/// The fonts of "fonts/list.txt": files taken over from the system's font packages, and bitmap fonts drawn
/// from them with a gradient and an outline.
void planFonts(Project& project);

}  // namespace dov
