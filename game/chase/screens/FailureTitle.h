#pragma once

#include <functional>

#include "engine/scene/ColorLayer.h"

namespace dov {

/// How every lost chase and failed exam ends: the music stops, the screen dims and the word for it drops in.
/// It takes no touches; the scene switches its buttons off.
class FailureTitle final : public Made<FailureTitle, ColorLayer> {
  public:
    /// Puts it on a scene, below the scene's popups. `shown` follows two seconds later.
    static void dropOn(Node& scene, std::function<void()> shown);
};

}  // namespace dov
