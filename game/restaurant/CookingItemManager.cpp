/*
 * Loads the cookware from its table and uses one saved setting per genre to decide whether the
 * popup for a new genre is due.
 */
#include "game/restaurant/CookingItemManager.h"

#include "engine/io/Settings.h"

namespace dov {

CookingItemManager::CookingItemManager() : items("cooking_items.json") {}

bool CookingItemManager::shouldShowNewCookingGenrePopup(CookingGenre genre) {
    const std::string key = getNewCookingGenreKey(genre);
    // A key that was never set reads as true, so the first call passes and stores false for later
    // ones.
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
