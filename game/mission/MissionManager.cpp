/*
 * Looks up the player's waiting orders and serves them. The manager has no fields of its own:
 * UserData holds the ids of the waiting orders, and the master tables hold their contents.
 * clearMission() checks, takes, pays and brings the next order within one transaction. Main orders
 * follow each other by id, extra orders go round in a circle, and spot orders are drawn from the
 * pool of the player's rank.
 */
#include "game/mission/MissionManager.h"

#include "engine/base/Format.h"
#include "game/app/GATracker.h"
#include "game/core/CostumeManager.h"
#include "game/core/FoodManager.h"
#include "game/core/RandManager.h"
#include "game/core/UserData.h"
#include "game/core/tables/MasterTable.h"
#include "game/progress/AchievementManager.h"
#include "game/progress/TutorialManager.h"
#include "game/restaurant/RecipeManager.h"

namespace dov {
namespace {

struct SpotRank {
    int rank = 0;
    int slots = 0;
    std::vector<int> pool;
    void read(MasterColumns& columns) { columns("id", rank)("mission_num", slots)("mission_spot_ids", pool); }
};

const std::vector<Mission>& mainMissions() { return masterTable<Mission>("mission_main.json"); }
const std::vector<MissionExtra>& extraMissions() { return masterTable<MissionExtra>("mission_extra.json"); }

UserData& player() { return *UserData::getInstance(); }

// A rank without a row gets no slots and an empty pool, so nothing is drawn for it. The fallback
// is static because a reference to it is returned.
const SpotRank& spotRank() {
    static const SpotRank none;
    const auto& ranks = masterTable<SpotRank>("mission_spot_rank.json");
    const SpotRank* row = findRecord(ranks, &SpotRank::rank, player().getRank());
    return row ? *row : none;
}

/// Fills the slot with a random order that none of the six slots holds. If the rank's pool has no other, the
/// slot keeps its order.
void drawSpot(int slot) {
    // A copy, because the ids erased below must stay in the shared table.
    std::vector<int> pool = spotRank().pool;
    // The slot to be filled is checked too, so its old order can't come straight back. With the
    // pool 3, 5, 8, 9 and the slots holding 3 and 8, the draw is between 5 and 9.
    for (int other = MissionManager::firstSpot; other <= MissionManager::lastSpot; ++other)
        std::erase(pool, player().getSpotMissionId(other));
    if (pool.empty()) return;
    const int drawn = RandManager::getInstance()->generate(0, static_cast<int>(pool.size()) - 1);
    player().setSpotMissionId(slot, pool[drawn]);
}

void clear(const Mission& order) {
    constexpr int bringsCostumes = 2;
    RecipeManager::getInstance()->buyRecipe(order.getRewardRecipeId());
    // Relies on ids without gaps. After the last of 30 orders the id becomes 31, which has no row:
    // getMainMission() then gives null and getIsAllMainMissionCleared() is true.
    player().setMainMissionId(order.getId() + 1);
    player().setMainMissionStatusOn();
    player().setExtraMissionStatusOn();
    if (order.getId() == bringsCostumes) CostumeManager::unlockCostume();
    TutorialManager::catchUpTo(TutorialManager::firstOrderCleared);
}

/// Pays the tickets of an extra order and brings the next one. After the last, the first one comes again.
void clear(const MissionExtra& order) {
    const int id = order.getId();
    // The id is captured by value, because the event is sent after the commit and not here.
    afterCommit(
        [id] { GATracker::trackEvent(GATracker::Category::missionEx, "clear", format("order_%d", id), 1); });
    player().increaseTicket(order.getRewardTicketNum());
    // The ids must run from 1 to the table's size. With 20 rows, order 19 leads to 20, and order
    // 20 sets the flag and leads back to 1.
    const bool isLast = id >= static_cast<int>(extraMissions().size());
    if (isLast) player().setDidClearAllExtraOrder(1);
    player().setExtraMissionId(isLast ? 1 : id + 1);
    player().setExtraMissionStatusOn();
}

}  // namespace

const Mission* MissionManager::getMainMission(int id) {
    return findRecord(mainMissions(), &Mission::getId, id);
}

const MissionExtra* MissionManager::getExtraMission(int id) {
    return findRecord(extraMissions(), &MissionExtra::getId, id);
}

const std::vector<MissionSpot>& MissionManager::getMissionSpots() {
    return masterTable<MissionSpot>("mission_spot.json");
}

const MissionSpot* MissionManager::getMissionSpot(int id) {
    return findRecord(getMissionSpots(), &MissionSpot::getId, id);
}

// Any type other than 7 and 8 is taken as the number of a spot slot.
const MissionBase* MissionManager::getCurrentMission(int type) const {
    if (type == mainMission) return getMainMission(player().getMainMissionId());
    if (type == extraMission) return getExtraMission(player().getExtraMissionId());
    return getMissionSpot(player().getSpotMissionId(type));
}

int MissionManager::getSpotMissionNum() const { return spotRank().slots; }

bool MissionManager::getIsAllMainMissionCleared() const {
    return player().getMainMissionId() > static_cast<int>(mainMissions().size());
}

int MissionManager::getReadyMissionCount() const {
    // During the tutorial the loop runs for type 7 alone, afterwards for 1 to 7. Type 8, the extra
    // order, lies beyond its end.
    const int lowest = TutorialManager::didFinishTutorial() ? firstSpot : mainMission;
    int ready = 0;
    for (int type = lowest; type <= mainMission; ++type) {
        const MissionBase* order = getCurrentMission(type);
        if (order && order->isReady()) ++ready;
    }
    return ready;
}

bool MissionManager::clearMission(const MissionBase& order, int type) {
    return transaction([&] {
        // Compares addresses, so the caller must pass the table's own object and not a copy. A
        // second call for an order that has already been replaced fails here, before anything is
        // taken.
        if (getCurrentMission(type) != &order || !order.isReady()) return false;
        // getFood() can't give null here, since isReady() has just found each food.
        for (const MissionBase::Stuff& stuff : order.getStuffs())
            FoodManager::getInstance()->getFood(stuff.foodId)->increaseNum(-stuff.num);
        const int flyingCoins = type == mainMission ? 15 : 6;
        player().increaseCoin(order.getRewardCoin(), flyingCoins, true);
        player().increaseExp(order.getRewardExp());
        if (type == mainMission) {
            // The lookup by id turns the base reference into the full type, which knows the recipe
            // or the tickets.
            clear(*getMainMission(order.getId()));
        } else if (type == extraMission) {
            clear(*getExtraMission(order.getId()));
        } else {
            // The slot still holds the served order at this point, which keeps it out of the draw.
            drawSpot(type);
            AchievementManager::count("free_mission_count");
        }
        return true;
    });
}

void MissionManager::changeExtraMissionIdForDebug(int id) { player().setExtraMissionId(id); }

void MissionManager::rankup() {
    transaction([this] {
        // A slot with id 0 is empty; filled ones keep their orders. Each draw is stored before the
        // next, so two new slots don't get the same order.
        for (int slot = firstSpot; slot < firstSpot + getSpotMissionNum(); ++slot)
            if (player().getSpotMissionId(slot) == 0) drawSpot(slot);
    });
}

}  // namespace dov
