#pragma once

#include "engine/widget/Menu.h"

namespace dov {

/// A menu inside a scrolled list: a drag may begin on its buttons, and none of them fires then.
class MenuEx : public Made<MenuEx, Menu> {
  public:
    template <class... Args>
    bool init(Args&&... args) {
        if (!Menu::init(std::forward<Args>(args)...)) return false;
        touch().swallows = false;  // the list behind wants the same finger
        return true;
    }
};

/// A menu whose items fire as soon as the finger comes down, for games of speed.
class MenuTouchDown : public Made<MenuTouchDown, Menu> {
  protected:
    bool touchBegan(const Touch& touch) override {
        if (!Menu::touchBegan(touch)) return false;
        const ref<MenuItem> item = tracked;
        item->activate();
        return true;
    }
    void touchEnded(const Touch& touch) override { touchCancelled(touch); }
};

}  // namespace dov
