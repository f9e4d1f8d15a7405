#pragma once

#include "game/shop/ShopLevelContent.h"

namespace dov {

class CookingItem;

/// Levels of cookware. The player has each kind from the start, at level 0.
class ShopCooking final : public ShopLevelContent {
  public:
    static constexpr const char* table = "shop_cooking_items.json";

    ShopCooking() : ShopLevelContent(ShopTypeCooking, "images/illust_cooking_%s_%d.png") {}
    void read(MasterColumns& columns);
    CookingItem* getCooking() const { return item; }
    int getLevel() const override;
    bool canGrow() const override;
    /// The percentage of cooking time saved at the next level, or at the current one if it is the highest.
    int getNextShorPer() const;
    /// Cookware for ranks above the last one is never sold.
    bool isOnShelf() const override;
    std::string getTitle() const override;
    std::string getOkButton() const override;
    std::string getDescription() const override;

  private:
    bool handOver() const override;

    CookingItem* item = nullptr;
};

}  // namespace dov
