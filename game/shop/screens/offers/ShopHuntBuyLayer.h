#pragma once

#include "game/shop/screens/offers/ShopToolBuyLayer.h"

namespace dov {

class ShopHunt;

/// Offers a hunt item, or its next level.
class ShopHuntBuyLayer final : public Made<ShopHuntBuyLayer, ShopToolBuyLayer> {
  public:
    bool init(const ShopHunt& goods);
};

}  // namespace dov
