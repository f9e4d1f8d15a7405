#pragma once

#include "tools/assetc/core/Project.h"

namespace dov {

/// Music from its scores, and the short sounds of "sounds/effects.txt".
void planSounds(Project& project);

}  // namespace dov
