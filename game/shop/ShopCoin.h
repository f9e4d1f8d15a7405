#pragma once

#include <vector>

#include "game/shop/ShopContent.h"

namespace dov {

/// Packs of coins, sold for dia. The farther the player has come in hunting, the more coins a pack has.
class ShopCoin final : public ShopContent {
  public:
    static constexpr const char* table = "shop_coin.json";

    ShopCoin() : ShopContent(ShopTypeCoin, "images/illust_shop_%s_coin_%d.png") {}
    void read(MasterColumns& columns);
    int getPrice() const override { return getPack().price; }
    int getNum() const { return getPack().num; }

  private:
    struct Pack {
        int price = 0;
        int num = 0;
    };
    const Pack& getPack() const;
    bool handOver() const override;

    std::vector<Pack> packs;  // indexed by the farthest place hunted in
};

}  // namespace dov
