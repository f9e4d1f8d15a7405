#pragma once

#include "engine/graphics/Sprite.h"

namespace dov {

class Label;

/// The badge with the seconds that are left of a chase. It warns of each of the last five.
class HuntGameChaseTimer final : public Made<HuntGameChaseTimer, Sprite> {
  public:
    /// It stands in its corner of the screen already.
    bool init(int seconds);
    void updateTime(int seconds);

  private:
    Label* digits = nullptr;
    int shownSeconds = 0;
};

}  // namespace dov
