#pragma once

#include "game/shop/ShopFamily.h"
#include "game/shop/ShopRest.h"

namespace dov {

class ShopRestManager : public ShopFamily<ShopRest> {
  public:
    /// The place to rest with this rest level; null for level 0.
    static const ShopRest* getShopRest(int id) { return find(id); }
};

}  // namespace dov
