#pragma once

#include "game/shop/ShopLevelContent.h"

namespace dov {

class Trap;

/// Traps.
class ShopTrap final : public ShopLevelContent {
  public:
    static constexpr const char* table = "shop_traps.json";

    ShopTrap() : ShopLevelContent(ShopTypeTrap, "images/illust_trap_%s_%d.png") {}
    void read(MasterColumns& columns);
    Trap* getTrap() const { return trap; }
    /// The animal that it is mainly for.
    const std::string& getTargetName() const;
    int getLevel() const override;
    bool canGrow() const override;
    std::string getTitle() const override;
    std::string getOkButton() const override;
    std::string getDescription() const override;

  private:
    bool handOver() const override;

    Trap* trap = nullptr;
};

}  // namespace dov
