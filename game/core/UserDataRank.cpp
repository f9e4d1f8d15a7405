/*
 * Looks up ranks in the master tables and applies rank-ups, experience and hunt points to the
 * save. The multi-step changes run in transactions, and their events, shop marks and ad flag wait
 * in afterCommit, so they never announce a change that was rolled back. Hunt points refill from a
 * single stored time: spending from a full stock sets it, and a refill by time moves it forward by
 * the seconds that the points cost.
 */
#include <algorithm>

#include "game/core/Events.h"
#include "game/core/FoodManager.h"
#include "game/core/OtherParameter.h"
#include "game/core/TimeData.h"
#include "game/core/TimeManager.h"
#include "game/core/UserData.h"
#include "game/core/tables/MasterTable.h"
#include "game/mission/MissionManager.h"
#include "game/progress/TutorialManager.h"
#include "game/services/AdManager.h"
#include "game/shop/ShopManager.h"
#include "game/shop/ShopRestManager.h"

// The part of UserData for ranks, experience and hunt points.

namespace dov {
namespace {

struct ChefTitle {
    int unlockNum = 0;
    std::string name;
    void read(MasterColumns& columns) { columns("unlock_num", unlockNum)("name", name); }
};

// Returns a shared default row when the rank is missing, so callers get a valid reference in
// either case.
template <class Row>
const Row& rowOf(const std::vector<Row>& table, int rank) {
    static const Row none;
    const auto found =
        std::find_if(table.begin(), table.end(), [rank](auto& row) { return row.rank == rank; });
    return found == table.end() ? none : *found;
}

// A rank above the stop level counts as last too.
bool isLastRank(int rank) { return rank >= OtherParameter::getInstance()->getStopLevel(); }

/// Puts the "new" mark on the shelves of the shop that have goods unlocked by this rank.
void markNewGoods(const UserData::RankupData& news) {
    const std::pair<ShopType, const std::vector<int>&> shelves[] = {{ShopTypeFood, news.newFoods},
                                                                    {ShopTypeRecipe, news.newRecipes},
                                                                    {ShopTypeHunt, news.newHuntItems},
                                                                    {ShopTypeCooking, news.newCookingItems},
                                                                    {ShopTypeTrap, news.newTraps}};
    // A list that begins with 0 counts as empty, just like one without entries.
    for (const auto& [shelf, ids] : shelves)
        if (!ids.empty() && ids[0] != 0) ShopManager::setNewItemFlag(shelf, true);
}

}  // namespace

void UserData::RankTable::read(MasterColumns& columns) {
    columns("rank", rank)("need_exp", needExp)("reward_dia", rewardDia);
}

void UserData::RankupData::read(MasterColumns& columns) {
    columns("rank", rank)("rankup_message", message)("new_foods", newFoods)("new_recipes", newRecipes);
    columns("new_hunt_items", newHuntItems)("new_cooking_items", newCookingItems)("new_traps", newTraps);
}

const UserData::RankTable& UserData::getRankTable(int rank) {
    return rowOf(masterTable<RankTable>("rank.json"), rank);
}

const UserData::RankupData& UserData::getRankupData(int rank) {
    return rowOf(masterTable<RankupData>("rankup_data.json"), rank);
}

// Ranks without a row of their own use the last row: if the table ends at rank 50, rank 60 needs
// as much as rank 50. An empty table gives the default row's value.
int UserData::getNeedExp(int rank) {
    const auto& table = masterTable<RankTable>("rank.json");
    const RankTable& row = getRankTable(rank);
    return row.rank == rank || table.empty() ? row.needExp : table.back().needExp;
}

std::string UserData::getRankName() const {
    const int dishes = FoodManager::getInstance()->getUnlockedDishesCount();
    // The first limit that is not below the number of dishes wins, so the rows must be in
    // ascending order. With limits 10 and 20, 12 dishes give the second title; more than 20 give
    // an empty name.
    for (const ChefTitle& title : masterTable<ChefTitle>("chef_rank_name.json"))
        if (title.unlockNum >= dishes) return title.name;
    return {};
}

bool UserData::increaseExp(int amount) {
    return transaction([&] {
        const bool isLast = isLastRank(getRank());
        const bool isForTickets = getDidUnlockFinalGoalReward() == 1;
        // At the last rank, experience counts only once the final goal reward is unlocked;
        // otherwise no event is sent either.
        if (isLast && !isForTickets) return;
        if (isLast) {
            changeExpForLevelStopTmpBy(amount);
        } else {
            changeExpTmpBy(amount);
            // Below the last rank, the same amount counts twice: towards the next rank and towards
            // the level-stop total.
            if (isForTickets) changeExpForLevelStopBy(amount);
        }
        afterCommit([=] { events::expUpdated.send({amount}); });
    });
}

const UserData::RankupData& UserData::rankUp() {
    static const RankupData nothing;
    const RankupData* news = &nothing;
    const bool isDone = transaction([&] {
        if (isLastRank(getRank())) return false;
        const int rank = getRank() + 1;
        news = &getRankupData(rank);
        // No further rank can use up the experience, so the remainder is dropped on reaching the
        // last one.
        if (isLastRank(rank)) setExpTmp(0);
        increaseDiaNoRefresh(getRankTable(rank).rewardDia);
        setHuntPoint(maxHuntPoint);
        setRank(rank);
        MissionManager::getInstance()->rankup();
        afterCommit([news] {
            markNewGoods(*news);
            ShopManager::refresh();
            events::huntPointIncrease.send();
        });
        return true;
    });
    // By now news may point to the new rank although the transaction failed, so the result decides
    // which row is returned.
    return isDone ? *news : nothing;
}

bool UserData::rankDown() {
    const bool isDone = changeRankBy(-1);
    ShopManager::refresh();
    return isDone;
}

bool UserData::useHuntPoint() {
    return transaction([this] {
        const int points = getHuntPoint();
        if (points == 0) return false;
        // The refill clock starts only when the stock stops being full. Later uses leave it alone,
        // or each would throw away the time already waited.
        if (points == maxHuntPoint) TimeData::getInstance()->setHuntPointUsedTime(gameTime());
        setHuntPoint(points - 1);
        if (points == 1 && TutorialManager::didFinishTutorial())
            afterCommit([] { AdManager::getInstance()->setHuntPointRunoutAdFlag(true); });
        return true;
    });
}

bool UserData::increaseHuntPoint(int count, bool isByTime) {
    return transaction([&] {
        const int before = getHuntPoint();
        // The difference counts the points really added, so the clock below is not moved for
        // points that weren't gained.
        const int gained = addHuntPoint(count) - before;
        TimeData& times = *TimeData::getInstance();
        if (isByTime)
            times.setHuntPointUsedTime(times.getHuntPointUsedTime() +
                                       int64_t{getHuntPointNeedSec()} * gained);
        afterCommit([] { events::huntPointIncrease.send(); });
    });
}

// Grants the points that have become due since the stored time. With an interval of 3600, 7300
// seconds elapsed and 5 points missing, the loop grants 2. The stored time then moves by 7200, and
// the remaining 100 seconds count towards the next point.
void UserData::checkAndAcquireHuntPoint() {
    const int missing = maxHuntPoint - getHuntPoint();
    if (missing == 0 || !TutorialManager::didFinishTutorial()) return;
    const int interval = getHuntPointNeedSec();
    int64_t elapsed = gameTime() - TimeData::getInstance()->getHuntPointUsedTime();
    int due = 0;
    // The number of missing points bounds the loop, however long the player was away. Exactly one
    // interval is not enough yet, because the comparison is strict.
    for (; due < missing && elapsed > interval; elapsed -= interval) ++due;
    if (due > 0) increaseHuntPoint(due, true);
}

// One hour per point, less 60 seconds for each unit of the rest place's number: 10 gives 3000
// seconds.
int UserData::getHuntPointNeedSec() const { return 3600 - getCurrentRestReduceSec(); }

int UserData::getCurrentRestReduceSec() const {
    const ShopRest* place = ShopRestManager::getShopRest(getRestLevel());
    return place ? place->getNum() * 60 : 0;
}

int UserData::getHuntPointLeftTime() const {
    const int64_t next = TimeData::getInstance()->getHuntPointUsedTime() + getHuntPointNeedSec();
    // An overdue point gives 0 rather than a negative time.
    return saturated(std::max<int64_t>(0, next - gameTime()));
}

}  // namespace dov
