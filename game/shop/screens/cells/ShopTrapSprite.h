#pragma once

#include "game/shop/screens/cells/ShopSprite.h"

namespace dov {

class ShopLevelContent;
class ShopTrap;

/// The cell of a trap, and the base for all goods that grow: it shows their level in stars.
class ShopTrapSprite : public Made<ShopTrapSprite, ShopSprite> {
  public:
    bool init(const ShopTrap& goods);

  protected:
    /// For the other goods that grow.
    bool initWithLevels(const ShopLevelContent& goods, Vec2 pictureAt = {114, 179});
    void makeSoldOut() override;
    void makePrice() override;
    bool isSoldOut() const override;
    std::string getDesc() const override;
    /// Whether the player has it and may raise its level.
    bool isGrowing() const;
    void updateStarLevel();
};

}  // namespace dov
