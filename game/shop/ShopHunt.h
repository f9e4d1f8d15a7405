#pragma once

#include "game/shop/ShopTool.h"

namespace dov {

/// Tools for hunting. The first purchase of each one opens a hunting place.
class ShopHunt final : public ShopTool {
  public:
    static constexpr const char* table = "shop_hunt_items.json";

    ShopHunt() : ShopTool(ShopTypeHunt, "images/illust_hunt_%s_%d.png") {}
    void read(MasterColumns& columns);
    bool canGrow() const override;
    std::string getTitle() const override;
    std::string getOkButton() const override;
    std::string getDescription() const override;

  private:
    bool handOver() const override;
};

}  // namespace dov
