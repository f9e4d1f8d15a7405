/*
 * Offers a pack of coins, which the player pays for in dia.
 */
#pragma once

#include "game/shop/screens/offers/ShopDiaBuyLayer.h"

namespace dov {

class ShopCoin;

class ShopCoinBuyLayer final : public Made<ShopCoinBuyLayer, ShopDiaBuyLayer> {
  public:
    bool init(const ShopCoin& goods);
};

}  // namespace dov
