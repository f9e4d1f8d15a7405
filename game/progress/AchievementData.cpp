/*
 * Keeps an achievement's progress in the save and pays out its rewards. The levels come from a
 * master table through read(), while the count, the rewards taken and the last index live in a
 * database row that progress() reads and store() replaces. Changes run in a transaction and end in
 * store(), which drops the cached row and has the badge recounted after the commit.
 * acquireReward() joins the parts: check, give, store, then try the phone's game service.
 */
#include "game/progress/AchievementData.h"

#include <algorithm>

#include "engine/base/Format.h"
#include "game/app/LocalizedString.h"
#include "game/core/UserData.h"
#include "game/core/save/SavedValues.h"
#include "game/core/tables/MasterTable.h"
#include "game/progress/AchievementManager.h"
#include "game/restaurant/RecipeManager.h"
#include "game/services/GameSharing.h"

namespace dov {
namespace {

const std::string rewardsTaken = "complete_count";

/// The keys of the achievements that the phone's game service has too, in the order of
/// GameSharing::GPGAchievements.
constexpr const char* keysOfTheServices[] = {
    "login_count",         "dog_bonus_count",     "bird_bonus_count",     "trap_check_count",
    "sns_share_count",     "cooking_count",       "free_mission_count",   "total_sell_coin",
    "hunt_minigame_count", "big_hunt_comp_count", "dog_junk_item_1_count"};

// Opens no transaction itself. acquireReward() calls it inside one, so that the gift and the
// record of it are saved together. An unknown type gives nothing.
void give(const AchievementData::RewardData& reward) {
    constexpr int flyingCoins = 8;
    UserData& player = *UserData::getInstance();
    if (reward.type == AchievementData::dia) player.increaseDia(reward.num, true);
    if (reward.type == AchievementData::coin) player.increaseCoin(reward.num, flyingCoins, true);
    if (reward.type == AchievementData::ticket) player.increaseTicket(reward.num);
    if (reward.type == AchievementData::recipe) RecipeManager::getInstance()->buyRecipe(reward.num);
}

}  // namespace

// Each reward's index is the number of rewards already in the list, so it equals its position: 0
// for the first. Rewards are appended, so read an object only once.
void AchievementData::read(MasterColumns& columns) {
    std::vector<std::array<int, 3>> levels;
    columns("id", id)("name", name)("desc", desc)("key", key)("reward_data", levels);
    for (const auto& [need, type, num] : levels)
        rewards.push_back({need, type, num, static_cast<int>(rewards.size())});
}

// Without a row in the save the defaults apply: count 0 and last index -1. The reference leads
// into the cached copy, which store() drops, so take a copy of it before storing.
const AchievementData::Progress& AchievementData::progress() const {
    return copy.get([this] {
        const auto found = rows<int, int, int>(
            "select value, achieved_count, last_achieved_count from achievement where key=?", key);
        if (found.empty()) return Progress();
        const auto& [count, achievedCount, lastAchieved] = found[0];
        return Progress{count, achievedCount, lastAchieved};
    });
}

bool AchievementData::store(const Progress& next) {
    afterCommit([] { AchievementManager::getInstance()->checkAchievementCountBadgeNum(); });
    const bool isStored =
        write("replace into achievement (key, value, achieved_count, last_achieved_count) values(?,?,?,?)",
              key, next.count, next.achievedCount, next.lastAchieved);
    // Forgotten even if the write failed, so that the next progress() reads what the save really
    // holds.
    copy.forget();
    return isStored;
}

bool AchievementData::increaseCount(int num) {
    return transaction([&] {
        Progress next = progress();
        // Added in 64 bits, since the sum of two ints could overflow before saturated() limits it.
        next.count = saturated(int64_t{next.count} + num);
        return store(next);
    });
}

// isMax() has to come first: it is also true for an empty list of rewards, for which
// getCurrentRewardData() would throw.
bool AchievementData::checkComplete() const {
    return !isMax() && getCurrentCount() >= getCurrentRewardData().need;
}

const AchievementData::RewardData& AchievementData::getCurrentRewardData() const {
    const int last = static_cast<int>(rewards.size()) - 1;
    // lastAchieved is -1 at first, which selects reward 0. Once the last of three rewards is
    // taken, 2 + 1 is cut back to 2.
    return rewards.at(std::min(progress().lastAchieved + 1, last));
}

std::string AchievementData::getRewardText() const {
    const auto& [need, type, num, index] = getCurrentRewardData();
    const std::string count = format(LocalizedString("achievement_data_item_count", "%d個"), num);
    if (type == dia) return LocalizedString("achievement_data_text_dia", "ダイヤ") + count;
    if (type == coin) return LocalizedString("achievement_data_text_coin", "コイン") + count;
    if (type == ticket) return LocalizedString("achievement_data_text_ticket", "チケット") + count;
    const Recipe* gift = type == recipe ? RecipeManager::getInstance()->getRecipe(num) : nullptr;
    if (!gift) return "";
    return LocalizedString("achievement_data_text_recipe", "レシピ") +
           format(LocalizedString("achievement_data_item_recipe_brace", "「%s」"), gift->getName());
}

const AchievementData::RewardData* AchievementData::acquireReward() {
    const RewardData* reward = nullptr;
    const bool isDone = transaction([&] {
        if (!checkComplete()) return false;
        reward = &getCurrentRewardData();
        give(*reward);
        // The rewards of this one achievement are left out, otherwise taking one would raise its
        // own count.
        if (key != rewardsTaken) AchievementManager::count(rewardsTaken);
        afterCommit([this] { checkAndUnlockGameCenterAchievement(); });
        return store({getCurrentCount(), getAchievedCount() + 1, reward->index});
    });
    return isDone ? reward : nullptr;
}

void AchievementData::checkAndUnlockGameCenterAchievement() const {
    const auto* own = std::find(std::begin(keysOfTheServices), std::end(keysOfTheServices), key);
    if (own == std::end(keysOfTheServices) || !isMax() || !GameSharing::isSignedIn()) return;
    GameSharing::unlockAchievement(GameSharing::GPGAchievements(own - std::begin(keysOfTheServices)));
}

}  // namespace dov
