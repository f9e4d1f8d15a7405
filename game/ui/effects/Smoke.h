#pragma once

#include "engine/graphics/Sprite.h"

namespace dov {

/// A puff of smoke that grows, then rises and fades, and is gone: over what is served, cleared or unlocked.
class Smoke : public Made<Smoke, Sprite> {
  public:
    bool init();
    /// It lasts twice the duration.
    void startAnimation(float startScale, float endScale, float duration);

    /// One puff on a node, started at once.
    static void puff(Node& parent, Vec2 at, float startScale, float endScale, float duration,
                     Vec2 anchor = {0.5f, 0.5f});
};

}  // namespace dov
