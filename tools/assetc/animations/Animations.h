#pragma once

#include "tools/assetc/core/Project.h"

namespace dov {

/// All character animations that "animations/list.txt" names, and the frame sheets of
/// "animations/sheets.txt". An animation that nobody has made yet shows its emoji, which hops a little in
/// every section.
void planAnimations(Project& project);

}  // namespace dov
