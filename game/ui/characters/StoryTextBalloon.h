#pragma once

#include "engine/graphics/Sprite.h"

namespace dov {

class Label;

/// The small speech balloon over a figure that is about to talk.
class StoryTextBalloon : public Made<StoryTextBalloon, Sprite> {
  public:
    /// On which side its tail is.
    enum class BalloonType { left, right };

    bool init(BalloonType type);
    /// Three dots that come one after the other.
    void showDotAnimation();
    void showExclamation();

  private:
    void showDots(int count);

    Label* label = nullptr;
    int dots = 0;
};

}  // namespace dov
