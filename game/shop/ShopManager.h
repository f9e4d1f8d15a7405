#pragma once

#include <vector>

#include "engine/base/Instance.h"
#include "game/shop/ShopContent.h"

namespace dov {

/// The whole shop: its shelves, which of them are open, and the marks of those with something new.
class ShopManager : public Instance<ShopManager> {
  public:
    /// What becomes available first stands first.
    static std::vector<const ShopContent*> getShopContentsByType(ShopType type);
    /// A shelf is locked until the restaurant has its goal for it, or until the player's rank is high enough
    /// for the first of its goods.
    static bool isLocked(ShopType type);

    /// The shelves that the player is shown in the shop for coins, or in the special one for dia, from the
    /// top.
    static std::vector<ShopType> getShelves(bool isSpecial);

    // The shelf that the player is looking at.
    void setShopType(ShopType type) { selected = type; }
    std::vector<const ShopContent*> getAllResources() const { return getShopContentsByType(selected); }
    /// Null when it isn't there.
    const ShopContent* getShopContent(int id) const;

    // The mark of a shelf with new goods, until the player has looked. Shelves for dia have none, except that
    // with the costumes.
    static bool hasNewItem(ShopType type);
    static void setNewItemFlag(ShopType type, bool isNew);

    /// The same for the way to the special shop: it was never taken, or costumes have come since.
    static bool isSpecialShopNew();
    static void markSpecialShopSeen();

    /// The three redcows for the first visit to the special shop. False when they were given before.
    static bool giveRedcowBonus();
    /// The dia for a video in the dia shop, which then offers none for a while.
    static bool giveVideoReward();

    /// Goods are always up to date; this drops the selection and tells an open page that they have changed.
    static void refresh();

  private:
    ShopType selected = ShopTypeNone;
};

}  // namespace dov
