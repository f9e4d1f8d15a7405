#pragma once

#include "game/shop/screens/cells/ShopTrapSprite.h"

namespace dov {

class ShopHunt;

/// The cell of a hunt item. Its first purchase is followed by the hunting place that it opens.
class ShopHuntSprite final : public Made<ShopHuntSprite, ShopTrapSprite> {
  public:
    bool init(const ShopHunt& goods);

  private:
    std::string getDesc() const override;
};

}  // namespace dov
