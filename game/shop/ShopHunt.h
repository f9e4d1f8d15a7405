#pragma once

#include "game/shop/ShopLevelContent.h"

namespace dov {

class HuntItem;

/// Tools for hunting. The first purchase opens a hunting place.
class ShopHunt final : public ShopLevelContent {
  public:
    static constexpr const char* table = "shop_hunt_items.json";

    ShopHunt() : ShopLevelContent(ShopTypeHunt, "images/illust_hunt_%s_%d.png") {}
    void read(MasterColumns& columns);
    HuntItem* getHuntItem() const { return item; }
    /// The animal that it is mainly for.
    const std::string& getTargetName() const;
    int getLevel() const override;
    bool canGrow() const override;
    std::string getTitle() const override;
    std::string getOkButton() const override;
    std::string getDescription() const override;

  private:
    bool handOver() const override;

    HuntItem* item = nullptr;
};

}  // namespace dov
