#pragma once

#include <string>
#include <vector>

#include "engine/graphics/Sprite.h"

namespace dov {

/// What a figure of a talk thinks of: two small bubbles lead to a balloon with a picture, or with several
/// that take turns.
class ThoughtBalloon : public Made<ThoughtBalloon, Node> {
  public:
    /// The places of the two bubbles and the balloon, as points of the parent.
    bool init(const Vec2 (&places)[3], const std::vector<std::string>& pictures);

  private:
    size_t shown = 0;
};

}  // namespace dov
