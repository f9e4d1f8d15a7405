/*
 * Holds the list of settings that travel with a backup and copies their values to and from the
 * settings backup file. The list is built by setupBackupItems, and saving, checking and loading
 * all go through it, so a key has to be listed before any of them can see it. A second set marks
 * flags that are worth storing only while they are false.
 */
#include "game/backup/UserDefaultManager.h"

#include "engine/io/Files.h"
#include "game/core/DogPowerManager.h"
#include "game/progress/TutorialManager.h"
#include "game/restaurant/CookingItemManager.h"
#include "game/restaurant/RecipeManager.h"

namespace dov {
namespace {

using BackupType = UserDefaultManager::BackupType;

constexpr const char* plainFlags[] = {
    "DefaultKeyCanPlaySound",
    "DefaultKeyCanShowVideoRewardAds",
    "NoteNewFlagFoods",
    "NoteNewFlagDishes",
    "NoteNewFlagHuntItems",
    "NoteNewFlagTraps",
    "NoteNewFlagTargets",
    "NoteNewFlagJunkItems",
    "ShopNewFlagRecipe",
    "ShopNewFlagCookingItem",
    "ShopNewFlagHuntItem",
    "ShopNewFlagTrap",
    "ShopNewFlagFood",
    "ShopNewFlagCostume",
    "ShopNewFlagCostumeForToggleButton",
};

Settings::Value storedValue(const std::string& key, BackupType type) {
    switch (type) {
        case BackupType::integer:
            return settings().getInt(key);
        case BackupType::boolean:
            return settings().getBool(key);
        case BackupType::text:
            return settings().getText(key);
        // Both real types end up here and are read as a double.
        default:
            return settings().getDouble(key);
    }
}

}  // namespace

void UserDefaultManager::setupBackupItems() {
    for (const char* key : plainFlags) setBackupKey(key, BackupType::boolean);
    setBackupKey("DefaultKeyNewAchievement", BackupType::integer);
    setBackupKeyWhenFalse("DefaultDidShowCostumeDesc");
    setBackupKeyWhenFalse("DefaultKeySpecialShopv1_1");
    for (const CookingGenre genre : cookingGenres) {
        setBackupKey(RecipeManager::getNewRecipeKey(genre), BackupType::boolean);
        // The genre boil gets no such flag; the other genres do.
        if (genre != CookingGenre::boil)
            setBackupKeyWhenFalse(CookingItemManager::getNewCookingGenreKey(genre));
    }
    for (const DogPower* power : DogPowerManager::getInstance()->getAllResources())
        setBackupKey(power->getIsNewKey(), BackupType::boolean);
    for (int id = TutorialManager::traps; id < TutorialManager::endOfLessons; ++id) {
        const std::string key = TutorialManager::explanationKey(id);
        // Lessons that wait for a goal carry their flag whether it is true or false. For the
        // others only false is carried.
        if (TutorialManager::waitsForGoal(id)) {
            setBackupKey(key, BackupType::boolean);
        } else {
            setBackupKeyWhenFalse(key);
        }
    }
}

void UserDefaultManager::setBackupKey(const std::string& key, BackupType type) {
    // Types outside the enum's range 1 to 5 are ignored. If a key is listed twice, emplace keeps
    // the first type.
    if (type >= BackupType::integer && type <= BackupType::text) keys.emplace(key, type);
}

void UserDefaultManager::setBackupKeyWhenFalse(const std::string& key) {
    setBackupKey(key, BackupType::boolean);
    onlyWhenFalse.insert(key);
}

std::string UserDefaultManager::getTmpFilePath() { return files::writableFolder() + fileName; }

bool UserDefaultManager::saveData() const {
    settingsBackupFile::Values values;
    for (const auto& [key, type] : keys) {
        // The check with has comes first, because the getters would otherwise supply a value for a
        // key that was never set, and the file would carry it to the other device.
        const bool staysOut =
            !settings().has(key) || (onlyWhenFalse.contains(key) && settings().getBool(key));
        if (!staysOut) values[key] = storedValue(key, type);
    }
    return files::write(getTmpFilePath(), settingsBackupFile::write(values));
}

bool UserDefaultManager::canLoad(const std::string& file) const {
    return settingsBackupFile::read(file, keys).has_value();
}

bool UserDefaultManager::loadData(const std::string& file) const {
    const auto values = settingsBackupFile::read(file, keys);
    // The content is parsed before anything is removed, so text that is no settings file leaves
    // the settings as they were.
    if (!values) return false;
    // Clearing all listed keys first keeps values of the old save from surviving. A flag that
    // saveData left out because it was true is absent from the file, so it returns to its default
    // here.
    for (const auto& [key, type] : keys) settings().remove(key);
    for (const auto& [key, value] : *values) settings().set(key, value);
    return settings().flush();
}

}  // namespace dov
