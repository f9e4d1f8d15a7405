#pragma once

#include "game/shop/ShopCostume.h"
#include "game/shop/ShopFamily.h"

namespace dov {

/// The costumes in the shop.
class ShopCostumeManager : public ShopFamily<ShopCostume> {
  public:
    static const ShopCostume* getShopCostume(int id) { return find(id); }
    /// The offer of a costume.
    static const ShopCostume* getShopCostumeByContentId(int costumeId) {
        for (const ShopCostume* goods : getAllResources())
            if (goods->getContentId() == costumeId) return goods;
        return nullptr;
    }
};

}  // namespace dov
