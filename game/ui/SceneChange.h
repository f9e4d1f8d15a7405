#pragma once

#include "engine/scene/Scene.h"

namespace dov {

// The game's two ways to replace the running scene: `fadeTo(routes::home(), 0.5f)`.

/// Through black.
void fadeTo(const ref<Scene>& next, float seconds);
/// Through a circle that closes and opens again.
void circleTo(const ref<Scene>& next, float seconds);

}  // namespace dov
