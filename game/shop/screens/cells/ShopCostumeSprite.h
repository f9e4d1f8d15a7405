#pragma once

#include "game/shop/screens/cells/ShopSprite.h"

namespace dov {

class ShopCostume;

/// The wide cell of a costume: who wears it, and a box with its bonus.
class ShopCostumeSprite final : public Made<ShopCostumeSprite, ShopSprite> {
  public:
    bool init(const ShopCostume& goods);

  private:
    void makeName() override;
    void makeSoldOut() override;
    /// Explains, after the first purchase of a costume, where to put it on.
    static void showCostumeDescForFirst();
};

}  // namespace dov
