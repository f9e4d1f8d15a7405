#pragma once

#include <functional>

#include "game/ui/TouchableSprite.h"

namespace dov {

/// The on/off switch of the settings.
class MenuToggleSprite : public Made<MenuToggleSprite, TouchableSprite> {
  public:
    bool init();
    void toggle(bool on);
    bool getIsOn() const { return isOn; }
    /// The callback receives every change from now on.
    void setCallback(std::function<void(bool)> switched) { callback = std::move(switched); }
    void onTouchEnded(const Touch& touch) override;

  private:
    std::function<void(bool)> callback;
    bool isOn = true;
};

}  // namespace dov
