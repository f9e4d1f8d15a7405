#pragma once

#include "game/shop/screens/offers/ShopBuyLayer.h"

namespace dov {

class ShopCooking;

/// Offers the next level of cookware, with the cooking time that it saves.
class ShopCookingBuyLayer final : public Made<ShopCookingBuyLayer, ShopBuyLayer> {
  public:
    bool init(const ShopCooking& goods);
};

}  // namespace dov
