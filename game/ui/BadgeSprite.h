#pragma once

#include "engine/graphics/Sprite.h"
#include "engine/text/Label.h"

namespace dov {

/// The red badge with the number of waiting things, hidden at 0.
class BadgeSprite : public Made<BadgeSprite, Sprite> {
  public:
    bool init(int count = 0);
    void setNum(int count);
    int getNum() const { return num; }

  private:
    int num = 0;
    Label* label = nullptr;
};

/// The pulsing "NEW" mark.
class NewSprite : public Made<NewSprite, Sprite> {
  public:
    bool init();
    void onEnter() override;

  private:
    bool isPulsing = false;
};

}  // namespace dov
