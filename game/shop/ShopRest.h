#pragma once

#include "game/shop/ShopContent.h"

namespace dov {

/// Places to rest, bought one after the other. Each one makes hunt points recover faster.
class ShopRest final : public ShopContent {
  public:
    static constexpr const char* table = "shop_rest.json";

    ShopRest() : ShopContent(ShopTypeRest, "images/illust_shop_%s_sleep_%d.png") {}
    void read(MasterColumns& columns);
    /// By how many minutes a hunt point recovers faster, including the earlier places.
    int getNum() const { return num; }
    std::string getDesc() const;
    bool getIsLocked() const override;
    bool isMaxLevel() const override;

  private:
    bool handOver() const override;

    int num = 0;
};

}  // namespace dov
