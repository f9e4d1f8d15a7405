#pragma once

#include <vector>

#include "engine/graphics/Sprite.h"

namespace dov {

/// The dot of one page.
class PagerSprite final : public Made<PagerSprite, Sprite> {
  public:
    bool init();
    void setOn(bool isOn);
};

/// A row of dots, one for each page, with the page that is shown lit. A single page needs none.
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
