#pragma once

#include "game/shop/screens/offers/ShopDiaBuyLayer.h"

namespace dov {

class ShopCostume;

/// Offers a costume. Where bonuses add up, it shows their sum before and after.
class ShopCostumeBuyLayer final : public Made<ShopCostumeBuyLayer, ShopDiaBuyLayer> {
  public:
    bool init(const ShopCostume& goods);
};

}  // namespace dov
