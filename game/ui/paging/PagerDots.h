#pragma once

#include <vector>

#include "engine/graphics/Sprite.h"

namespace dov {

class PagerSprite final : public Made<PagerSprite, Sprite> {
  public:
    bool init();
    void setOn(bool isOn);
};

/// A row of dots, one for each page, with the current page's dot lit. A single page has no dot.
class PagerDots : public Made<PagerDots, Node> {
  public:
    bool init(int count);
    void setCount(int count);
    /// Counted from 0.
    void updatePage(int page);

  private:
    std::vector<PagerSprite*> dots;
};

}  // namespace dov
