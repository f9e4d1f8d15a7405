#pragma once

#include "game/shop/ShopContent.h"

namespace dov {

class Costume;

/// Costumes for chef and dog.
class ShopCostume final : public ShopContent {
  public:
    static constexpr const char* table = "shop_costume.json";

    ShopCostume() : ShopContent(ShopTypeCostume) {}
    void read(MasterColumns& columns);
    /// Null as long as the player's progress hasn't reached it; then it isn't sold either.
    Costume* getCostume() const;
    /// What it is good for, with a place for the number if it has one.
    std::string getDesc() const;
    bool isMaxLevel() const override;
    bool isOnShelf() const override { return getCostume() != nullptr; }

  private:
    bool handOver() const override;
    std::string getPicture(const char* size) const override;
};

}  // namespace dov
