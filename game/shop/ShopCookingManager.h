/*
 * Gives access to the cookware entries of the shop by their id.
 */
#pragma once

#include "game/shop/ShopCooking.h"
#include "game/shop/ShopFamily.h"

namespace dov {

class ShopCookingManager : public ShopFamily<ShopCooking> {
  public:
    static const ShopCooking* getShopCooking(int id) { return find(id); }
};

}  // namespace dov
