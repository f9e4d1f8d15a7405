#pragma once

#include "game/shop/ShopContent.h"

namespace dov {

class Foods;

/// Ingredients, sold in packs of ten.
class ShopFood final : public ShopContent {
  public:
    static constexpr const char* table = "shop_foods.json";
    static constexpr int numAtOnce = 10;

    ShopFood() : ShopContent(ShopTypeFood, "images/illust_food_%s_%d.png") {}
    void read(MasterColumns& columns);
    Foods* getFood() const { return food; }

  private:
    bool handOver() const override;

    Foods* food = nullptr;
};

}  // namespace dov
