#pragma once

#include "engine/graphics/Sprite.h"

namespace dov {

class Label;

/// A small balloon over somebody who waits, with three dots that come one after the other.
class DotBalloon : public Made<DotBalloon, Sprite> {
  public:
    virtual void showDotAnimation();

  protected:
    /// Ends the dots, and shows these words in their place.
    void showText(const std::string& words);

    Label* label = nullptr;  // the subclass makes it
};

}  // namespace dov
