/*
 * Runs each line of a player's file as a small command on the game's managers. load makes sure
 * that the save is new, read goes through the file, and apply looks up the first word in the table
 * and gives the remaining Words to its handler. Invalid input throws through require, and read
 * adds the path and the line number. Lines take effect at once and in order, so after an error the
 * earlier ones stay applied.
 */
#include "desktop/PreparedPlayer.h"

#include <fstream>
#include <functional>
#include <map>
#include <sstream>
#include <stdexcept>

#include "desktop/ReadNumber.h"
#include "engine/app/Clock.h"
#include "engine/base/Format.h"
#include "engine/io/Settings.h"
#include "game/backup/BackupManager.h"
#include "game/core/CostumeManager.h"
#include "game/core/DogPowerManager.h"
#include "game/core/FoodManager.h"
#include "game/core/RandManager.h"
#include "game/core/TimeData.h"
#include "game/core/UserData.h"
#include "game/guild/HunterGuildManager.h"
#include "game/home/Events.h"
#include "game/home/HomeFloorItem.h"
#include "game/home/JunkItemManager.h"
#include "game/hunt/HuntItemManager.h"
#include "game/hunt/HuntRecord.h"
#include "game/mission/MissionManager.h"
#include "game/progress/AchievementManager.h"
#include "game/progress/TutorialManager.h"
#include "game/restaurant/CookingItemManager.h"
#include "game/restaurant/RecipeManager.h"
#include "game/trap/TrapManager.h"

namespace dov::preparedPlayer {
namespace {

void require(bool isTrue, const std::string& otherwise) {
    if (!isTrue) throw std::runtime_error(otherwise);
}

int toNumber(const std::string& word) {
    int number = 0;
    require(readNumber(word, number), "'" + word + "' is not a number");
    return number;
}

/// The words of a line, taken from left to right.
class Words {
  public:
    // Drops a comment from the number sign on. Without one, find returns npos and the whole line
    // stays.
    explicit Words(const std::string& line) : rest(line.substr(0, line.find('#'))) {}
    // Skips blanks first, so that blanks at the end of a line don't count as another value.
    bool isAtEnd() { return (rest >> std::ws).eof(); }
    std::string word() {
        std::string next;
        require(static_cast<bool>(rest >> next), "a value is missing");
        return next;
    }
    int number() { return toNumber(word()); }
    /// Reads ids written like "1..3,7".
    std::vector<int> ids() {
        // "1..3,7" gives 1, 2, 3 and 7. A range that runs backwards, such as "3..1", gives
        // nothing, and an id named twice stays in the list twice.
        std::vector<int> found;
        std::istringstream list(word());
        for (std::string range; std::getline(list, range, ',');) {
            const size_t dots = range.find("..");
            const int first = toNumber(range.substr(0, dots));
            const int last = dots == std::string::npos ? first : toNumber(range.substr(dots + 2));
            for (int id = first; id <= last; ++id) found.push_back(id);
        }
        return found;
    }

  private:
    std::istringstream rest;
};

template <class Record>
Record& existing(Record* record) {
    // Turns the null pointer of a failed lookup into an error message, so that callers can use the
    // record without a check.
    require(record != nullptr, "one of the ids does not exist");
    return *record;
}

/// Reads "IDS LEVEL" and raises the tools, traps or cookware with these ids to that level.
template <class Find>
void raise(Words& words, Find find) {
    const std::vector<int> ids = words.ids();
    const int level = words.number();
    for (const int id : ids) {
        // Goes up one level at a time until the level is reached: from 1 to 3 takes two calls of
        // levelup. Things that are already at that level or above stay as they are.
        auto& thing = existing(find(id));
        while (thing.getLevel() < level) require(thing.levelup(), "there is no such level");
    }
}

// Also runs for the line "like", so one player can build on another and then change some of its
// values.
void read(const std::string& name) {
    const std::string path = DOVRELIN_PLAYERS "/" + name + ".txt";
    std::ifstream file(path);
    require(file.is_open(), "there is no player " + path);
    std::string line;
    for (int number = 1; std::getline(file, line); ++number) {
        try {
            apply(line);
        } catch (const std::runtime_error& fault) {
            // Files nest through "like", so a fault in the inner file gets its path and line first
            // and then those of the outer file in front.
            throw std::runtime_error(format("%s:%d: %s", path, number, fault.what()));
        }
    }
}

UserData& player() { return *UserData::getInstance(); }

void setValue(Words& words) {
    // The key needs its own statement: C++ doesn't fix the order in which arguments are evaluated,
    // so the number could be read before the key.
    const std::string key = words.word();
    player().setValueForKey(key, words.number());
}

void setTime(Words& words) {
    const std::string key = words.word();
    // The number is an offset in seconds from the device clock's present time, so -3600 means an
    // hour ago. If the clock is held, the offset counts from the held time.
    TimeData::getInstance()->setValueForKey(key, deviceClock::seconds() + words.number());
}

void setSetting(Words& words) {
    const std::string key = words.word();
    const std::string value = words.word();
    // "yes" and "no" are stored as a bool and everything else as a number. Another word fails in
    // toNumber.
    if (value == "yes" || value == "no") return settings().set(key, value == "yes");
    settings().set(key, toNumber(value));
}

void setRank(Words& words) {
    // The rank comes first, because the next two lines read it back from the player to derive the
    // experience and the last rank whose tips were seen.
    player().setRank(words.number());
    player().setExp(UserData::getNeedExp(player().getRank()));
    player().setLastSeenTipsRank(player().getRank());
    MissionManager::getInstance()->rankup();
}

void setOrder(Words& words) {
    // "order 4" buys the reward recipes of the main missions 1, 2 and 3 and then makes 4 the
    // current one. "order 1" buys none.
    const int waiting = words.number();
    for (int served = 1; served < waiting; ++served)
        RecipeManager::getInstance()->buyRecipe(
            existing(MissionManager::getMainMission(served)).getRewardRecipeId());
    player().setMainMissionId(waiting);
}

void putOnFloor(Words& words) {
    const std::vector<int> ids = words.ids();
    const int count = words.number();
    for (const int id : ids)
        require(HomeFloorItem().increaseItem({id, count}), "it can't be put on the floor");
}

void callVisitor(Words& words) { events::homeDebugMenuTapped.send({words.number()}); }

void setFoods(Words& words) {
    const std::vector<int> ids = words.ids();
    const int count = words.number();
    for (const int id : ids) existing(FoodManager::getInstance()->getFood(id)).updateNum(count);
}

void setDishes(Words& words) {
    // One count applies to all dishes, so this line takes no ids, unlike "foods".
    const int count = words.number();
    for (Foods* const dish : FoodManager::getInstance()->getAllDishes()) dish->updateNum(count);
}

void setFinds(Words& words) {
    const std::vector<int> ids = words.ids();
    const int count = words.number();
    for (const int id : ids) existing(JunkItemManager::getInstance()->getJunkItem(id)).updateNum(count);
}

void setAchievementCount(Words& words) {
    AchievementData& achievement =
        existing(AchievementManager::getInstance()->getAchievementData(words.word()));
    // The line names the total, but increaseCount takes a difference: from 3 to 10 it gets 7.
    achievement.increaseCount(words.number() - achievement.getCurrentCount());
}

void setCaught(Words& words) {
    // Each animal gets the same weight, 2.5 kg, since the line has only ids.
    constexpr int hundredthsOfAKilogram = 250;
    for (const int animal : words.ids()) {
        // Adds one catch for each id in the list, so "4,4" counts animal 4 twice.
        HuntRecord::incrementHuntRecord(animal);
        HuntRecord::saveWeight(animal, hundredthsOfAKilogram);
    }
}

void setDogPowers(Words& words) {
    const std::vector<int> ids = words.ids();
    const int level = words.number();
    for (const int id : ids) existing(DogPowerManager::getInstance()->getDogPowerData(id)).changeLevel(level);
}

// Makes a handler for lines that consist only of ids, from a function for a single id. "recipes
// 1..3" thus calls change with 1, 2 and 3.
std::function<void(Words&)> forEachId(std::function<void(int)> change) {
    return [change = std::move(change)](Words& words) {
        for (const int id : words.ids()) change(id);
    };
}

// The first word of a line selects the handler. A handler must take all of its values from the
// Words, because apply rejects a line with something left over.
const std::map<std::string, std::function<void(Words&)>> lines{
    {"like", [](Words& words) { read(words.word()); }},
    {"value", setValue},
    {"time", setTime},
    {"setting", setSetting},
    {"rank", setRank},
    {"order", setOrder},
    {"foods", setFoods},
    {"dishes", setDishes},
    {"floor", putOnFloor},
    {"visitor", callVisitor},
    {"finds", setFinds},
    {"achievement", setAchievementCount},
    {"assistant", [](Words&) { HunterGuildManager::getInstance()->addCpuUser(); }},
    {"caught", setCaught},
    {"big", forEachId(HuntRecord::saveBigTargetFlag)},
    {"dice", [](Words& words) { RandManager::getInstance()->setEngine(std::mt19937(words.number())); }},
    {"dog", setDogPowers},
    {"tools",
     [](Words& words) {
         raise(words, [](int id) { return HuntItemManager::getInstance()->getHuntItem(id); });
     }},
    {"traps",
     [](Words& words) { raise(words, [](int id) { return TrapManager::getInstance()->getTrap(id); }); }},
    {"cookware",
     [](Words& words) {
         raise(words, [](int id) { return CookingItemManager::getInstance()->getCookingItem(id); });
     }},
    {"install",
     [](Words& words) {
         require(TrapManager::getInstance()->installTrap(words.number()), "the player has no such trap");
     }},
    {"recipes", forEachId([](int id) { RecipeManager::getInstance()->buyRecipe(id); })},
    {"costumes", forEachId([](int id) { existing(CostumeManager::getInstance()->getCostume(id)).buy(); })},
    {"explained", forEachId([](int id) { TutorialManager::setUnlockTutorial(id, false); })},
    {"unexplained", forEachId([](int id) { TutorialManager::setUnlockTutorial(id, true); })},
};

}  // namespace

void apply(const std::string& line) {
    Words words(line);
    // Empty lines and lines with only a comment do nothing.
    if (words.isAtEnd()) return;
    const std::string first = words.word();
    const auto found = lines.find(first);
    require(found != lines.end(), "unknown line '" + first + "'");
    found->second(words);
    // Only the handler knows how many values it needs, so this check comes after it. "rank 5 6"
    // sets the rank to 5 and then throws.
    require(words.isAtEnd(), "there are too many values");
}

void load(const std::string& name) {
    // Checked before the first line is applied, so a save that has been played stays unchanged.
    require(
        BackupManager::getBackupStatus() == BackupManager::FIRST_LAUNCH && TutorialManager::isFirstTutorial(),
        "this save has been played; a prepared player needs an empty folder");
    read(name);
    // Reached only if all lines were valid. apply by itself doesn't flush the settings.
    settings().flush();
}

}  // namespace dov::preparedPlayer
