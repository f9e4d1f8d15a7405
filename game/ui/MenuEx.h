#pragma once

#include "engine/widget/Menu.h"

namespace dov {

/// A menu inside a scrolled list: once the list reports a drag, the button under the finger does not fire.
class MenuEx : public Made<MenuEx, Menu> {
  public:
    template <class... Args>
    bool init(Args&&... args) {
        if (!Menu::init(std::forward<Args>(args)...)) return false;
        touch().swallows = false;  // the list behind wants the same finger
        return true;
    }
    void setMenuInMoving() { menuInMoving = true; }

  protected:
    bool touchBegan(const Touch& touch) override {
        menuInMoving = false;
        return Menu::touchBegan(touch);
    }
    void touchEnded(const Touch& touch) override {
        if (menuInMoving) return touchCancelled(touch);
        Menu::touchEnded(touch);
    }

  private:
    bool menuInMoving = false;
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
