#pragma once

#include <functional>
#include <string>

#include "engine/base/Ref.h"
#include "game/shop/ShopContent.h"

namespace dov {

class ShopBuyLayer;
class ShopSprite;

/// The icon and the texts of a shelf: for its button in the shop, and above its pages.
struct ShelfWords {
    std::string icon;
    std::string title;
    std::string desc;
    std::string pageTitle;
    std::string pageDesc;
};

// Texts, cells and offers of the nine shelves.

/// Empty for a shelf that doesn't exist.
ShelfWords getShelfWords(ShopType type);
ref<ShopSprite> getShopSprite(const ShopContent& goods);
/// `bought` runs when the player has closed the message about the purchase.
ref<ShopBuyLayer> getShopBuyLayer(const ShopContent& goods, std::function<void()> bought);

}  // namespace dov
