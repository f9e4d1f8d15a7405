#pragma once

#include <functional>

#include "engine/scene/ColorLayer.h"

namespace dov {

/// The title after every lost chase and failed exam: the music stops, the screen dims and the title drops in.
/// The layer doesn't block touches, so the scene's buttons still work.
class FailureTitle final : public Made<FailureTitle, ColorLayer> {
  public:
    /// Adds the title to a scene, below its popups, and calls `shown` after two seconds.
    static void dropOn(Node& scene, std::function<void()> shown);
};

}  // namespace dov
