/*
 * Gives access to the coin packs by id; getShopRedcow returns a ShopCoin, too.
 */
#pragma once

#include "game/shop/ShopCoin.h"
#include "game/shop/ShopFamily.h"

namespace dov {

class ShopCoinManager : public ShopFamily<ShopCoin> {
  public:
    static const ShopCoin* getShopRedcow(int id) { return find(id); }
};

}  // namespace dov
