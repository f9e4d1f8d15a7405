#pragma once

#include "game/shop/screens/offers/ShopDiaBuyLayer.h"

namespace dov {

class ShopCostume;

/// Offers a costume. If it shortens cooking or makes the farmer give more food, the popup shows the sum of
/// all such bonuses before and after the purchase.
class ShopCostumeBuyLayer final : public Made<ShopCostumeBuyLayer, ShopDiaBuyLayer> {
  public:
    bool init(const ShopCostume& goods);
};

}  // namespace dov
