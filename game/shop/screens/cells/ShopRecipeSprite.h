/*
 * The cell of a recipe, which is marked as bought once it is sold out.
 */
#pragma once

#include "game/shop/screens/cells/ShopSprite.h"

namespace dov {

class ShopRecipe;

class ShopRecipeSprite final : public Made<ShopRecipeSprite, ShopSprite> {
  public:
    bool init(const ShopRecipe& goods);

  private:
    void makeSoldOut() override;
};

}  // namespace dov
