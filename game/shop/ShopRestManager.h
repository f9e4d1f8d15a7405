#pragma once

#include "game/shop/ShopFamily.h"
#include "game/shop/ShopRest.h"

namespace dov {

/// The places to rest in the shop.
class ShopRestManager : public ShopFamily<ShopRest> {
  public:
    /// By the level that the player reaches with it; null at level 0.
    static const ShopRest* getShopRest(int id) { return find(id); }
};

}  // namespace dov
