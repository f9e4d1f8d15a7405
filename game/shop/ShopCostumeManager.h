#pragma once

#include "game/shop/ShopCostume.h"
#include "game/shop/ShopFamily.h"

namespace dov {

class ShopCostumeManager : public ShopFamily<ShopCostume> {
  public:
    static const ShopCostume* getShopCostume(int id) { return find(id); }
    /// Null when the shop doesn't show the costume.
    static const ShopCostume* getShopCostumeByContentId(int costumeId) {
        for (const ShopCostume* goods : getAllResources())
            if (goods->getContentId() == costumeId) return goods;
        return nullptr;
    }
};

}  // namespace dov
