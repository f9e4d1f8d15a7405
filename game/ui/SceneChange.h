#pragma once

#include "engine/scene/Scene.h"

namespace dov {

// The game's two transitions to another scene: `fadeTo(routes::home(), 0.5f)`.

/// Fades out to black, then in.
void fadeTo(const ref<Scene>& next, float seconds);
/// A circle closes over the old scene and opens on the next.
void circleTo(const ref<Scene>& next, float seconds);

}  // namespace dov
