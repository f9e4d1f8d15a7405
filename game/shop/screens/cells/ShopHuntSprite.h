#pragma once

#include "game/shop/screens/cells/ShopTrapSprite.h"

namespace dov {

class ShopHunt;

/// The cell of a hunt item. After the first purchase, a popup shows the hunting place that it unlocks.
class ShopHuntSprite final : public Made<ShopHuntSprite, ShopTrapSprite> {
  public:
    bool init(const ShopHunt& goods);

  private:
    std::string getDesc() const override;
};

}  // namespace dov
