#pragma once

#include "game/shop/screens/cells/ShopTrapSprite.h"

namespace dov {

class ShopCooking;

/// The cell of cookware. It is never marked as bought, because each purchase only adds a level.
class ShopCookingSprite final : public Made<ShopCookingSprite, ShopTrapSprite> {
  public:
    bool init(const ShopCooking& goods);

  private:
    bool isSoldOut() const override;
    void makePrice() override;
    std::string getDesc() const override;
};

}  // namespace dov
