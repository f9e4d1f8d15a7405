#pragma once

#include "game/shop/screens/ShopDetailLayer.h"

namespace dov {

/// The shelf of costumes, whose wide cells stand two to a page.
class ShopCostumeDetailLayer final : public Made<ShopCostumeDetailLayer, ShopDetailLayer> {
  public:
    bool init() { return initWithShopType(ShopTypeCostume, {{280, 460}, {280, 153}}); }
};

}  // namespace dov
