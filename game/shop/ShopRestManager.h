#pragma once

#include "game/shop/ShopFamily.h"
#include "game/shop/ShopRest.h"

namespace dov {

class ShopRestManager : public ShopFamily<ShopRest> {
  public:
    /// `id` is the level that the player reaches with the purchase; null for 0.
    static const ShopRest* getShopRest(int id) { return find(id); }
};

}  // namespace dov
