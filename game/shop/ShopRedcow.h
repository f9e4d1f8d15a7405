#pragma once

#include "game/shop/ShopContent.h"

namespace dov {

/// Packs of the drink that gives back a hunt point.
class ShopRedcow final : public ShopContent {
  public:
    static constexpr const char* table = "shop_redcow.json";

    ShopRedcow() : ShopContent(ShopTypeRedcow, "images/illust_shop_%s_redcow_%d.png") {}
    void read(MasterColumns& columns);
    int getNum() const { return num; }
    /// Whether the player has room for the whole pack. If not, it is not sold.
    bool hasRoom() const;

  private:
    bool handOver() const override;

    int num = 0;
};

}  // namespace dov
