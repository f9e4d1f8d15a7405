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

    // The shelf that the player is looking at.
    void setShopType(ShopType type) { selected = type; }
    std::vector<const ShopContent*> getAllResources() const { return getShopContentsByType(selected); }
    /// Null when it isn't there.
    const ShopContent* getShopContent(int id) const;

    // The mark of a shelf with new goods, until the player has looked. Shelves for dia have none, except that
    // with the costumes.
    static bool hasNewItem(ShopType type);
    static void setNewItemFlag(ShopType type, bool isNew);

    /// Goods are always up to date; this tells an open page that they have changed.
    static void refresh();

  private:
    ShopType selected = ShopTypeNone;
};

}  // namespace dov
