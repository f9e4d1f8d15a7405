#pragma once

#include <functional>

#include "engine/base/Ref.h"

namespace dov {

class Scene;

/// Fades into another scene. What the player has just picked up at home is stored before that scene is built,
/// so that it shows the new counts.
void leaveHome(const std::function<ref<Scene>()>& destination, float fadeSeconds = 0.35f);

}  // namespace dov
