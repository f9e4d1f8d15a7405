#pragma once

#include "engine/graphics/Sprite.h"

namespace dov {

/// One piece of paper of the confetti: thrown up, it turns over and sinks. All speeds are points a frame.
class ConfettiPaper : public Made<ConfettiPaper, Sprite> {
  public:
    /// In one of four colours, with a throw of its own.
    bool init();
    /// Advances one frame; a piece that leaves the area at a side comes in again from above.
    void fly(Size area);

  private:
    void flip();

    float speed = 0;     // upward
    float maxSpeed = 0;  // of the fall, so it is negative
    int startAngle = 0;  // sideways: the throw, then the drift
    int angle = 0;
    bool isNarrowing = true;
};

}  // namespace dov
