#pragma once

#include "game/shop/ShopContent.h"

namespace dov {

class Costume;

class ShopCostume final : public ShopContent {
  public:
    static constexpr const char* table = "shop_costume.json";

    ShopCostume() : ShopContent(ShopTypeCostume) {}
    void read(MasterColumns& columns);
    /// Null, and not sold, until the player's progress unlocks the costume.
    Costume* getCostume() const;
    /// Describes the costume's bonus, with a placeholder for the number if there is one.
    std::string getDesc() const;
    bool isMaxLevel() const override;
    bool isOnShelf() const override { return getCostume() != nullptr; }

  private:
    bool handOver() const override;
    std::string getPicture(const char* size) const override;
};

}  // namespace dov
