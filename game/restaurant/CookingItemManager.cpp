#include "game/restaurant/CookingItemManager.h"

#include "engine/io/Settings.h"
#include "game/core/ResourceUtils.h"

namespace dov {

void CookingItemManager::initData() {
    const auto& rows = ResourceUtils::getMasterData("cooking_items.json");
    items.reserve(rows.size());
    for (const MasterDataRow& row : rows) items.emplace_back(row);
}

std::vector<CookingItem*> CookingItemManager::getCookingItems() {
    std::vector<CookingItem*> all;
    for (CookingItem& item : items) all.push_back(&item);
    return all;
}

CookingItem* CookingItemManager::getCookingItem(int id) {
    for (CookingItem& item : items)
        if (item.getId() == id) return &item;
    return nullptr;
}

bool CookingItemManager::shouldShowNewCookingGenrePopup(CookingGenre genre) {
    const std::string key = getNewCookingGenreKey(genre);
    if (key.empty() || !settings().getBool(key, true)) return false;
    settings().set(key, false);
    return true;
}

std::string CookingItemManager::getNewCookingGenreKey(CookingGenre genre) {
    switch (genre) {
        case CookingGenre::roast:
            return "DefaultKeyNewCookingGenreRoast";
        case CookingGenre::process:
            return "DefaultKeyNewCookingGenreProcess";
        case CookingGenre::other:
            return "DefaultKeyNewCookingGenreOther";
        default:
            return {};
    }
}

}  // namespace dov
