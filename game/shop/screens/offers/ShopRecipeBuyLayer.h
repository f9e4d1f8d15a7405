#pragma once

#include "game/shop/screens/offers/ShopBuyLayer.h"

namespace dov {

class ShopRecipe;

/// Offers a recipe, with the first four ingredients of its dish.
class ShopRecipeBuyLayer final : public Made<ShopRecipeBuyLayer, ShopBuyLayer> {
  public:
    bool init(const ShopRecipe& goods);
};

}  // namespace dov
