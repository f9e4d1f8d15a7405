#pragma once

#include "tools/assetc/core/Project.h"

namespace dov {

/// All sounds that "sounds/list.txt" names. A sound that nobody has made yet is a moment of silence.
void planSounds(Project& project);

}  // namespace dov
