#pragma once

#include "game/shop/screens/offers/ShopDiaBuyLayer.h"

namespace dov {

class ShopCostume;

/// Offers a costume. If its bonus adds to those of others, the popup shows the sum before and after.
class ShopCostumeBuyLayer final : public Made<ShopCostumeBuyLayer, ShopDiaBuyLayer> {
  public:
    bool init(const ShopCostume& goods);
};

}  // namespace dov
