#pragma once

#include "game/shop/screens/cells/ShopSprite.h"

namespace dov {

class ShopRest;

/// The cell of a place to rest; while it is locked, it names the place to buy first.
class ShopRestSprite final : public Made<ShopRestSprite, ShopSprite> {
  public:
    bool init(const ShopRest& goods);

  private:
    void makeLockSprite() override;
    void makeSoldOut() override;
    std::string getDesc() const override;
};

}  // namespace dov
