#pragma once

#include "engine/graphics/Sprite.h"

namespace dov {

class Label;

/// The balloon over chef and dog in their hiding place: dots while they wait, a surprise when something
/// stirs.
class HuntTextBalloon final : public Made<HuntTextBalloon, Sprite> {
  public:
    bool init();
    void showDotAnimation();
    void showExclamation();

  private:
    void showDots(int count);

    Label* label = nullptr;
};

}  // namespace dov
