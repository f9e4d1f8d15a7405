#pragma once

#include "game/shop/screens/cells/ShopSprite.h"

namespace dov {

class ShopLevelContent;
class ShopTrap;

/// The cell of a trap, and the base of the cells for other goods with levels. It shows the level as stars.
class ShopTrapSprite : public Made<ShopTrapSprite, ShopSprite> {
  public:
    bool init(const ShopTrap& goods);

  protected:
    /// For subclasses that show other goods with levels.
    bool initWithLevels(const ShopLevelContent& goods, Vec2 pictureAt = {114, 179});
    void makeSoldOut() override;
    void makePrice() override;
    bool isSoldOut() const override;
    std::string getDesc() const override;
    /// Whether the player owns the goods, and a restaurant goal has opened the levels above 0.
    bool isGrowing() const;
    void updateStarLevel();
};

}  // namespace dov
