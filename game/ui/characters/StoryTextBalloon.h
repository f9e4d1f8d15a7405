#pragma once

#include "game/ui/characters/DotBalloon.h"

namespace dov {

/// The small speech balloon over a figure that is talking.
class StoryTextBalloon : public Made<StoryTextBalloon, DotBalloon> {
  public:
    /// The side of the balloon's tail.
    enum class BalloonType { left, right };

    bool init(BalloonType type);
    void showDotAnimation() override;
    void showExclamation();
};

}  // namespace dov
