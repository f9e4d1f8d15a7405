#pragma once

#include "game/shop/ShopFamily.h"
#include "game/shop/ShopFood.h"

namespace dov {

class ShopFoodManager : public ShopFamily<ShopFood> {
  public:
    static const ShopFood* getShopFood(int id) { return find(id); }
};

}  // namespace dov
