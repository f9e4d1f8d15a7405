#pragma once

#include <vector>

#include "engine/base/Instance.h"
#include "game/shop/ShopContent.h"

namespace dov {

/// The whole shop: its shelves, which of them are unlocked, and the marks of those with new goods.
class ShopManager : public Instance<ShopManager> {
  public:
    /// Sorted by the rank that unlocks the goods.
    static std::vector<const ShopContent*> getShopContentsByType(ShopType type);
    /// A shelf is locked until a restaurant goal unlocks it, or until the first of its goods is unlocked.
    static bool isLocked(ShopType type);

    /// The visible shelves of the shop for coins, or of the special one for dia, from top to bottom.
    static std::vector<ShopType> getShelves(bool isSpecial);

    // The selected shelf. Opening a shelf selects it.
    void setShopType(ShopType type) { selected = type; }
    std::vector<const ShopContent*> getAllResources() const { return getShopContentsByType(selected); }
    /// Null when the selected shelf doesn't have it.
    const ShopContent* getShopContent(int id) const;

    // A shelf with new goods is marked until the player opens it. Of the shelves for dia, only the costumes
    // have a mark.
    static bool hasNewItem(ShopType type);
    static void setNewItemFlag(ShopType type, bool isNew);

    /// Whether the switch between the shops has a mark: the player has never switched to the special shop, or
    /// there are new costumes.
    static bool isSpecialShopNew();
    static void markSpecialShopSeen();

    /// Gives the three redcows for the first visit to the special shop. False if they were given before.
    static bool giveRedcowBonus();
    /// Pays the dia for a video in the dia shop and starts the pause before the next one.
    static bool giveVideoReward();

    /// Resets the selected shelf and sends events::shopRefresh.
    static void refresh();

  private:
    ShopType selected = ShopTypeNone;
};

}  // namespace dov
