#pragma once

#include <map>
#include <vector>

#include "game/restaurant/StorehouseManager.h"
#include "game/restaurant/screens/TabChild.h"

namespace dov {

class Label;
class PagedGrid;
class StockSprite;

/// The storehouse tab: the stock in stacks, twelve to a tray. The player selects stacks on the shown tray
/// and sells them. Behind the player's trays, there can be one that is for sale or that holds stacks without
/// a place, which can't be selected.
class StorehouseScene final : public Made<StorehouseScene, TabChild> {
  public:
    StorehouseScene();
    bool init();
    void onEnterTransitionDidFinish() override;

  private:
    void addControls();
    /// Fills the trays from the stock.
    void makeView();
    void addTrays();
    /// Deselects all stacks, and ignores taps on those that are not on the shown tray.
    void resetSelection();
    void refresh();
    std::vector<StorehouseManager::Stack> selectedStacks() const;

    void sell();
    void showExpandCutin();

    PagedGrid* trays = nullptr;
    std::map<int, StockSprite*> cells;  // by place; those of distant trays are created later
    Node* browsing = nullptr;           // shown while nothing is selected
    Node* selling = nullptr;            // shown while stacks are selected
    Node* dots = nullptr;
    Node* overflowMenu = nullptr;
    Label* amountLabel = nullptr;
    Label* priceLabel = nullptr;
};

}  // namespace dov
