#include "game/shop/ShopManager.h"

#include <algorithm>
#include <tuple>

#include "engine/io/Settings.h"
#include "game/core/CostumeManager.h"
#include "game/core/TimeData.h"
#include "game/core/TimeManager.h"
#include "game/core/UserData.h"
#include "game/progress/UnlockManager.h"
#include "game/services/AdManager.h"
#include "game/shop/Events.h"
#include "game/shop/ShopCoinManager.h"
#include "game/shop/ShopCookingManager.h"
#include "game/shop/ShopCostumeManager.h"
#include "game/shop/ShopFoodManager.h"
#include "game/shop/ShopHuntManager.h"
#include "game/shop/ShopRecipeManager.h"
#include "game/shop/ShopRedcowManager.h"
#include "game/shop/ShopRestManager.h"
#include "game/shop/ShopTrapManager.h"

namespace dov {
namespace {

constexpr const char* specialShopUnseen = "DefaultKeySpecialShopv1_1";
constexpr const char* costumesUnseen = "ShopNewFlagCostumeForToggleButton";

template <class Manager>
std::vector<const ShopContent*> goodsOf() {
    const auto goods = Manager::getAllResources();
    return {goods.begin(), goods.end()};
}

struct Shelf {
    std::vector<const ShopContent*> (*goods)();
    const char* newFlag;
};

const Shelf* shelfOf(ShopType type) {
    static constexpr Shelf shelves[] = {
        {goodsOf<ShopFoodManager>, "ShopNewFlagFood"},
        {goodsOf<ShopHuntManager>, "ShopNewFlagHuntItem"},
        {goodsOf<ShopTrapManager>, "ShopNewFlagTrap"},
        {goodsOf<ShopCookingManager>, "ShopNewFlagCookingItem"},
        {goodsOf<ShopRecipeManager>, "ShopNewFlagRecipe"},
        {goodsOf<ShopRedcowManager>, nullptr},
        {goodsOf<ShopCoinManager>, nullptr},
        {goodsOf<ShopRestManager>, nullptr},
        {goodsOf<ShopCostumeManager>, "ShopNewFlagCostume"},
    };
    return type < ShopTypeFood || type > ShopTypeCostume ? nullptr : &shelves[type - ShopTypeFood];
}

const char* newFlagOf(ShopType type) {
    const Shelf* shelf = shelfOf(type);
    return shelf ? shelf->newFlag : nullptr;
}

}  // namespace

std::vector<const ShopContent*> ShopManager::getShopContentsByType(ShopType type) {
    const Shelf* shelf = shelfOf(type);
    if (!shelf) return {};
    std::vector<const ShopContent*> goods = shelf->goods();
    std::sort(goods.begin(), goods.end(), [](const ShopContent* a, const ShopContent* b) {
        return std::tuple(a->getUnlockLevel(), a->getId()) < std::tuple(b->getUnlockLevel(), b->getId());
    });
    return goods;
}

bool ShopManager::isLocked(ShopType type) {
    if (type == ShopTypeTrap) return !UnlockManager::isTrapUnlocked();
    if (type == ShopTypeCooking) return !UnlockManager::isCookingStuffUnlocked();
    const auto goods = getShopContentsByType(type);
    return std::all_of(goods.begin(), goods.end(),
                       [](const ShopContent* each) { return each->getIsLocked(); });
}

std::vector<ShopType> ShopManager::getShelves(bool isSpecial) {
    if (isSpecial) {
        std::vector shelves{ShopTypeRedcow, ShopTypeCoin, ShopTypeRest};
        if (CostumeManager::getInstance()->isCostumeFunctionUnlocked()) shelves.push_back(ShopTypeCostume);
        return shelves;
    }
    std::vector shelves{ShopTypeRecipe, ShopTypeHunt};
    if (UnlockManager::isTrapUnlocked()) shelves.push_back(ShopTypeTrap);
    if (UnlockManager::isFoodShopUnlocked()) shelves.push_back(ShopTypeFood);
    if (UnlockManager::isCookingStuffUnlocked()) shelves.push_back(ShopTypeCooking);
    return shelves;
}

const ShopContent* ShopManager::getShopContent(int id) const {
    for (const ShopContent* goods : getAllResources())
        if (goods->getId() == id) return goods;
    return nullptr;
}

bool ShopManager::hasNewItem(ShopType type) {
    const char* flag = newFlagOf(type);
    return flag && settings().getBool(flag);
}

void ShopManager::setNewItemFlag(ShopType type, bool isNew) {
    const char* flag = newFlagOf(type);
    if (!flag) return;
    settings().set(flag, isNew);
    settings().flush();
}

bool ShopManager::isSpecialShopNew() {
    return settings().getBool(specialShopUnseen, true) || settings().getBool(costumesUnseen);
}

void ShopManager::markSpecialShopSeen() {
    settings().set(specialShopUnseen, false);
    if (!settings().getBool(costumesUnseen)) return;
    settings().set(costumesUnseen, false);
    settings().flush();
}

bool ShopManager::giveRedcowBonus() {
    constexpr int redcows = 3;
    UserData& player = *UserData::getInstance();
    return player.canGetRedcowFirstBonus() && transaction([&] {
               player.increaseRedcow(redcows, false);
               player.setRedcowFirstBonusFlagOff();
           });
}

bool ShopManager::giveVideoReward() {
    return transaction([] {
        UserData::getInstance()->increaseDia(AdManager::getInstance()->getDiashopRewardAdDiaNum(), true);
        TimeData::getInstance()->setLastDiaShopAdShown(gameTime());
    });
}

void ShopManager::refresh() {
    getInstance()->setShopType(ShopTypeNone);
    events::shopRefresh.send();
}

}  // namespace dov
