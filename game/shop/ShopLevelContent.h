#pragma once

#include <vector>

#include "game/shop/ShopContent.h"

namespace dov {

/// Goods that grow: with each purchase the player has them a level higher, for a new price.
class ShopLevelContent : public ShopContent {
  public:
    int getPrice() const override { return getPrice(getLevel()); }
    /// To get beyond a level; -1 is before the first purchase.
    int getPrice(int level) const;
    /// A late restaurant goal raises the limit.
    bool isMaxLevel() const override;
    /// What the player has just got to know doesn't grow before a restaurant goal allows it.
    bool isForSale() const override;
    /// Whether that goal is reached.
    virtual bool canGrow() const = 0;

  protected:
    using ShopContent::ShopContent;
    ~ShopLevelContent() = default;

    std::vector<int> levelupPrices;
};

}  // namespace dov
