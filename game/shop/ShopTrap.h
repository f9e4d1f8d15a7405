#pragma once

#include "game/shop/ShopTool.h"

namespace dov {

class ShopTrap final : public ShopTool {
  public:
    static constexpr const char* table = "shop_traps.json";

    ShopTrap() : ShopTool(ShopTypeTrap, "images/illust_trap_%s_%d.png") {}
    void read(MasterColumns& columns);
    bool canGrow() const override;
    std::string getTitle() const override;
    std::string getOkButton() const override;
    std::string getDescription() const override;

  private:
    bool handOver() const override;
};

}  // namespace dov
