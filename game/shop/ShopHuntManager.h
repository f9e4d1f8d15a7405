#pragma once

#include "game/shop/ShopFamily.h"
#include "game/shop/ShopHunt.h"

namespace dov {

class ShopHuntManager : public ShopFamily<ShopHunt> {
  public:
    static const ShopHunt* getShopHunt(int id) { return find(id); }
};

}  // namespace dov
