/*
 * Offers a trap, either as a first purchase or a level-up.
 */
#pragma once

#include "game/shop/screens/offers/ShopToolBuyLayer.h"

namespace dov {

class ShopTrap;

class ShopTrapBuyLayer final : public Made<ShopTrapBuyLayer, ShopToolBuyLayer> {
  public:
    bool init(const ShopTrap& goods);
};

}  // namespace dov
