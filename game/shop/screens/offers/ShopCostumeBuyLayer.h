#pragma once

#include "game/shop/screens/offers/ShopDiaBuyLayer.h"

namespace dov {

class ShopCostume;

/// Offers a costume. If the bonuses of several costumes add up, the popup shows their sum before and after
/// the purchase.
class ShopCostumeBuyLayer final : public Made<ShopCostumeBuyLayer, ShopDiaBuyLayer> {
  public:
    bool init(const ShopCostume& goods);
};

}  // namespace dov
