#pragma once

#include "game/shop/screens/ShopDetailLayer.h"

namespace dov {

/// The shelf of costumes, with two wide cells to a page.
class ShopCostumeDetailLayer final : public Made<ShopCostumeDetailLayer, ShopDetailLayer> {
  public:
    bool init() { return initWithShopType(ShopTypeCostume, {{280, 460}, {280, 153}}); }
};

}  // namespace dov
