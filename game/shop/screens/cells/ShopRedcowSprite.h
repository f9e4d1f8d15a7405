#pragma once

#include "game/shop/screens/cells/ShopSprite.h"

namespace dov {

class ShopRedcow;

/// The cell of a pack of redcows, which is offered only while the player has room for it.
class ShopRedcowSprite final : public Made<ShopRedcowSprite, ShopSprite> {
  public:
    bool init(const ShopRedcow& goods);

  private:
    void purchase() override;
};

}  // namespace dov
