/*
 * Offers a pack of food and shows how many the player owns.
 */
#pragma once

#include "game/shop/screens/offers/ShopBuyLayer.h"

namespace dov {

class ShopFood;

class ShopFoodBuyLayer final : public Made<ShopFoodBuyLayer, ShopBuyLayer> {
  public:
    bool init(const ShopFood& goods);
};

}  // namespace dov
