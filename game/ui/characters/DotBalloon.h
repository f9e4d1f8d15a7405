#pragma once

#include "engine/graphics/Sprite.h"

namespace dov {

class Label;

/// A small balloon over a character, with three dots that appear one after the other.
class DotBalloon : public Made<DotBalloon, Sprite> {
  public:
    virtual void showDotAnimation();

  protected:
    void showText(const std::string& words);

    Label* label = nullptr;  // created by the subclass
};

}  // namespace dov
