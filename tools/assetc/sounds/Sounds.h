#pragma once

#include "tools/assetc/core/Project.h"

namespace dov {

/// Plans the music of all scores, and the short sounds of "sounds/effects.txt".
void planSounds(Project& project);

}  // namespace dov
