#pragma once

#include "game/shop/ShopContent.h"

namespace dov {

/// Ever better places to rest, bought one after the other. Hunt points come back sooner there.
class ShopRest final : public ShopContent {
  public:
    static constexpr const char* table = "shop_rest.json";

    ShopRest() : ShopContent(ShopTypeRest, "images/illust_shop_%s_sleep_%d.png") {}
    void read(MasterColumns& columns);
    /// Minutes that a hunt point comes sooner, those of earlier places included.
    int getNum() const { return num; }
    std::string getDesc() const;
    bool getIsLocked() const override;
    bool isMaxLevel() const override;

  private:
    bool handOver() const override;

    int num = 0;
};

}  // namespace dov
