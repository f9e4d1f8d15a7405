#pragma once

#include "engine/graphics/Sprite.h"

namespace dov {

/// A puff of smoke that rises, fades and is then removed.
class Smoke : public Made<Smoke, Sprite> {
  public:
    bool init();
    /// The whole effect takes twice the duration.
    void startAnimation(float startScale, float endScale, float duration);

    /// Adds a puff to a node and starts it at once.
    static void puff(Node& parent, Vec2 at, float startScale, float endScale, float duration,
                     Vec2 anchor = {0.5f, 0.5f});
};

}  // namespace dov
