#pragma once

#include "engine/widget/Menu.h"

namespace dov {

/// A menu that doesn't swallow touches, so that a list behind it can scroll. Menus inside a list don't need
/// this.
class MenuEx : public Made<MenuEx, Menu> {
  public:
    template <class... Args>
    bool init(Args&&... args) {
        if (!Menu::init(std::forward<Args>(args)...)) return false;
        touch().swallows = false;
        return true;
    }
};

/// A menu whose items fire as soon as the finger touches them.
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
