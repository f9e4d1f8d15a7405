#include "game/core/TimeData.h"

#include "game/core/FoodManager.h"
#include "game/core/TimeManager.h"

namespace dov {
namespace {

constexpr int minute = 60;
constexpr int hour = 60 * minute;
constexpr int day = 24 * hour;

/// What the player waits for, and how far in the future each time can be. Deadlines of exams, visits and
/// offers are not limited: if the date were in the past for a moment, the player would lose them.
struct Wait {
    std::string table;
    const char* key;
    int longest;
};
const Wait waits[] = {
    // These are the times at which a wait began.
    {"timedata", "huntpoint_used", 0},
    {"timedata", "last_huntpoint_recover_video", 0},
    {"timedata", "last_hunt_game_retry_video", 0},
    {"timedata", "last_dia_shop_ad_shown", 0},
    {"timedata", "last_hunter_guild_bonus_get", 0},
    {"timedata", "ufo_redcow_last_get", 0},
    {"trap_result", "last_check_time", 0},
    // These are the times at which it ends.
    {"timedata", "next_dog_bonus", 10 * minute},
    {"timedata", "next_fever_time", 4 * hour},
    {"timedata", "next_vegebonus_time", 6 * hour},
    {"timedata", "next_morning_bonus", day},
    {"timedata", "next_login_bonus", day},
    {"timedata", "next_share_bonus_time", day},
    {"dia_exchange", "next_appear_time", day},
    {"food_exchange", "next_appear_time", day},
    {"food_exchange", "food_return_time", 2 * hour},
    {"fish_exchange", "next_appear_time", day},
    {"fish_exchange", "food_return_time", 2 * hour},
};

/// A restored save of an older game lacks some tables until the next start.
bool hasTable(const std::string& name) {
    return SQLiteBase::value<int>(0, "select count(*) from sqlite_master where name=?", name) > 0;
}

/// Moves the trap's history back if it reaches into the future: it keeps only its latest rows.
void limitTrapHistory(int64_t now) {
    const auto latest = SQLiteBase::value<int64_t>(0, "select max(trap_time) from trap_history");
    if (latest > now + TimeData::clockTolerance)
        SQLiteBase::write("update trap_history set trap_time=trap_time-? where trap_time>?", latest - now,
                          now);
}

}  // namespace

bool TimeData::limitWaits() {
    return transaction([now = gameTime()] {
        for (const Wait& wait : waits) {
            if (!hasTable(wait.table)) continue;
            write("update " + wait.table + " set value=? where key=? and value>?", now + wait.longest,
                  wait.key, now + wait.longest + clockTolerance);
        }
        for (const int id : rows<int>("select type_id from cooking where finish_time>?", now)) {
            const Foods* const dish = FoodManager::getInstance()->getFood(id);
            // The cookware may have been worse when the dish was begun.
            const int64_t latest = now + (dish ? dish->getCookingTimeBase() : 0);
            write("update cooking set finish_time=? where type_id=? and finish_time>?",
                  now + (dish ? dish->getCookingTime() : 0), id, latest + clockTolerance);
        }
        limitTrapHistory(now);
    });
}

bool TimeData::enterBackground() {
    const int64_t now = gameTime();
    return transaction([&] {
        setLastBackgroundTime(now);
        setLastBackgroundTimeForAutoDog(now);
    });
}

}  // namespace dov
