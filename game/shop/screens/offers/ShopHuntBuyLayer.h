/*
 * Offers a hunt item, either as a first purchase or a level-up.
 */
#pragma once

#include "game/shop/screens/offers/ShopToolBuyLayer.h"

namespace dov {

class ShopHunt;

class ShopHuntBuyLayer final : public Made<ShopHuntBuyLayer, ShopToolBuyLayer> {
  public:
    bool init(const ShopHunt& goods);
};

}  // namespace dov
