#pragma once

#include "game/restaurant/StorehouseManager.h"
#include "game/ui/TouchableSprite.h"

namespace dov {

/// One stack in the storehouse. A tap selects or deselects it for sale and sends
/// events::storehouseSelectedStock. The node's position is the middle of the upper edge.
class StockSprite final : public Made<StockSprite, TouchableSprite> {
  public:
    /// A stack that has no place is grey and can't be selected.
    bool init(StorehouseManager::Stack shown, bool hasPlace);

    const StorehouseManager::Stack& getStack() const { return stack; }
    bool isSelected() const { return check->isVisible(); }
    void setSelected(bool on);
    /// Stacks of neighbouring pages may be visible, but can't be tapped.
    void setVisibleInPageView(bool on) { isOnShownPage = on; }

    void onTouchEnded(const Touch& touch) override;

  private:
    StorehouseManager::Stack stack;
    Node* check = nullptr;
    bool isEnabled = true;
    bool isOnShownPage = true;
};

}  // namespace dov
