#pragma once

#include "game/shop/screens/cells/ShopSprite.h"

namespace dov {

class ShopFood;

/// The cell of a food, with the number that its price buys.
class ShopVegetableSprite final : public Made<ShopVegetableSprite, ShopSprite> {
  public:
    bool init(const ShopFood& goods);

  private:
    void makePrice() override;
};

}  // namespace dov
