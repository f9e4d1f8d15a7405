#pragma once

#include "game/shop/ShopFamily.h"
#include "game/shop/ShopRedcow.h"

namespace dov {

class ShopRedcowManager : public ShopFamily<ShopRedcow> {
  public:
    static const ShopRedcow* getShopRedcow(int id) { return find(id); }
};

}  // namespace dov
