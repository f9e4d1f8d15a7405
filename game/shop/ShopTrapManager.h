#pragma once

#include "game/shop/ShopFamily.h"
#include "game/shop/ShopTrap.h"

namespace dov {

class ShopTrapManager : public ShopFamily<ShopTrap> {
  public:
    static const ShopTrap* getShopTraps(int id) { return find(id); }
};

}  // namespace dov
