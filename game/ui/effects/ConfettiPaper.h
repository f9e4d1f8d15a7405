#pragma once

#include "engine/graphics/Sprite.h"

namespace dov {

/// One piece of confetti, which is thrown up, turns over and sinks. Speeds are in points per frame.
class ConfettiPaper : public Made<ConfettiPaper, Sprite> {
  public:
    bool init();
    /// Advances one frame; a piece that leaves the area at a side comes in again from above.
    void fly(Size area);

  private:
    void flip();

    float speed = 0;     // upward
    float maxSpeed = 0;  // limit of the falling speed, so it is negative
    int startAngle = 0;  // six times the sideways speed while it rises
    int angle = 0;       // the sideways speed while it falls
    bool isNarrowing = true;
};

}  // namespace dov
