/*
 * Offers a comfort item for dia, with its description and its price.
 */
#pragma once

#include "game/shop/screens/offers/ShopDiaBuyLayer.h"

namespace dov {

class ShopRest;

class ShopRestBuyLayer final : public Made<ShopRestBuyLayer, ShopDiaBuyLayer> {
  public:
    bool init(const ShopRest& goods);
};

}  // namespace dov
