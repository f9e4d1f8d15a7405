#pragma once

#include <vector>

#include "engine/widget/MenuItem.h"
#include "engine/widget/TouchLayer.h"

namespace dov {

/// Holds items and brings them their taps: the item under the finger is selected, a finger that leaves it
/// lets it go, and lifting the finger on it activates it. Only a touch that hits an item is taken.
class Menu : public Made<Menu, TouchLayer> {
  public:
    using TouchLayer::init;
    bool init(std::vector<ref<MenuItem>> items);
    void add(const ref<MenuItem>& item) { addChild(item); }
    /// In a row or column, in order of adding, centred on the menu's position.
    void alignInRow(float padding);
    void alignInColumn(float padding);
    void setEnabled(bool on) { enabled = on; }
    bool isEnabled() const { return enabled; }
    void onExit() override;

  protected:
    bool touchBegan(const Touch& touch) override;
    void touchMoved(const Touch& touch) override;
    void touchEnded(const Touch& touch) override;
    void touchCancelled(const Touch& touch) override;
    MenuItem* itemAt(const Touch& touch) const;
    bool canBeTouched() const;
    ref<MenuItem> tracked;

  private:
    bool enabled = true;
};

}  // namespace dov
