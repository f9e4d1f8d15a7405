/*
 * Offers a pack of redcow for dia, with the number already owned.
 */
#pragma once

#include "game/shop/screens/offers/ShopDiaBuyLayer.h"

namespace dov {

class ShopRedcow;

class ShopRedcowBuyLayer final : public Made<ShopRedcowBuyLayer, ShopDiaBuyLayer> {
  public:
    bool init(const ShopRedcow& goods);
};

}  // namespace dov
