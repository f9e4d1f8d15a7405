#pragma once

#include "engine/graphics/Sprite.h"

namespace dov {

class Label;

/// The badge with the remaining seconds of a game. The last five seconds are marked by colour and sound.
class HuntGameChaseTimer final : public Made<HuntGameChaseTimer, Sprite> {
  public:
    /// Also sets the badge's position.
    bool init(int seconds);
    void updateTime(int seconds);

  private:
    Label* digits = nullptr;
    int shownSeconds = 0;
};

}  // namespace dov
