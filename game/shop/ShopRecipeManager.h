#pragma once

#include "game/shop/ShopFamily.h"
#include "game/shop/ShopRecipe.h"

namespace dov {

class ShopRecipeManager : public ShopFamily<ShopRecipe> {
  public:
    static const ShopRecipe* getShopHunt(int id) { return find(id); }
};

}  // namespace dov
