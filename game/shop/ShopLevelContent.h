#pragma once

#include <vector>

#include "game/shop/ShopContent.h"

namespace dov {

/// Goods with levels: each purchase raises the player's level by one, and each level has its own price.
class ShopLevelContent : public ShopContent {
  public:
    int getPrice() const override { return getPrice(getLevel()); }
    /// The price of the level after `level`; -1 stands for the first purchase.
    int getPrice(int level) const;
    /// The highest level is 5 until a restaurant goal raises the limit.
    bool isMaxLevel() const override;
    /// The step from level 0 to 1 also needs a restaurant goal, see canGrow.
    bool isForSale() const override;
    /// Whether the restaurant goal is reached that allows levels above 0.
    virtual bool canGrow() const = 0;

  protected:
    using ShopContent::ShopContent;
    ~ShopLevelContent() = default;

    std::vector<int> levelupPrices;
};

}  // namespace dov
