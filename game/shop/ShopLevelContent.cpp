#include "game/shop/ShopLevelContent.h"

#include <algorithm>

#include "game/progress/UnlockManager.h"

namespace dov {

int ShopLevelContent::getPrice(int level) const {
    const bool hasPrice = level >= 0 && level < static_cast<int>(levelupPrices.size());
    return hasPrice ? levelupPrices[level] : price;
}

bool ShopLevelContent::isMaxLevel() const {
    constexpr int firstLimit = 5;
    const int levels = static_cast<int>(levelupPrices.size());
    return getLevel() >= (UnlockManager::isPowerupLimitUpUnlocked() ? levels : std::min(firstLimit, levels));
}

bool ShopLevelContent::isForSale() const {
    return ShopContent::isForSale() && (getLevel() != 0 || canGrow());
}

}  // namespace dov
