/*
 * The cell of a coin pack, which adds only the description to the base cell.
 */
#pragma once

#include "game/shop/screens/cells/ShopSprite.h"

namespace dov {

class ShopCoin;

class ShopCoinSprite final : public Made<ShopCoinSprite, ShopSprite> {
  public:
    bool init(const ShopCoin& goods);

  private:
    std::string getDesc() const override;
};

}  // namespace dov
