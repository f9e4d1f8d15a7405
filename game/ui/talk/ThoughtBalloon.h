#pragma once

#include <string>
#include <vector>

#include "engine/graphics/Sprite.h"

namespace dov {

/// A figure's thought in a talk: two small bubbles lead to a balloon with a picture, or several in turn.
class ThoughtBalloon : public Made<ThoughtBalloon, Node> {
  public:
    /// The positions of the two bubbles and the balloon in the parent.
    bool init(const Vec2 (&places)[3], const std::vector<std::string>& pictures);

  private:
    size_t shown = 0;
};

}  // namespace dov
