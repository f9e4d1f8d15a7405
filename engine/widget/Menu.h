#pragma once

#include <vector>

#include "engine/widget/MenuItem.h"
#include "engine/widget/TouchLayer.h"

namespace dov {

/// Holds items and handles their touches: the item under the finger is selected, deselected when the finger
/// leaves it, and activated when the finger is lifted on it. Touches that hit no item are ignored.
class Menu : public Made<Menu, TouchLayer> {
  public:
    using TouchLayer::init;
    bool init(std::vector<ref<MenuItem>> items);
    void add(const ref<MenuItem>& item) { addChild(item); }
    /// Arranges the items in a row or column, in order of adding, centred on the menu's position.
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
