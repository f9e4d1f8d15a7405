/*
 * Decides a trap's catch in advance and pays it when the player checks late enough. Installing a
 * trap draws the animal, the check hour of the catch, its weight and its food, and stores them in
 * TrapResultData. A check compares the hours passed with that try count: too early gives
 * vegetables and shortens the wait, otherwise the catch is paid and the trap is installed again.
 * Each step that changes the stored result runs in a transaction with the history and the rewards,
 * and the old result must be collected before a new one overwrites it.
 */
#include "game/trap/TrapManager.h"

#include <algorithm>

#include "engine/base/Format.h"
#include "game/core/FoodManager.h"
#include "game/core/TimeManager.h"
#include "game/core/TimeUtil.h"
#include "game/core/UserData.h"
#include "game/core/tables/MyStringUtils.h"
#include "game/hunt/HuntRecord.h"
#include "game/hunt/HuntTargetManager.h"
#include "game/progress/AchievementManager.h"
#include "game/services/LocalNotificationManager.h"
#include "game/trap/TrapHistoryManager.h"
#include "game/trap/TrapResultData.h"
#include "game/trap/TrapTarget.h"

namespace dov {
namespace {

constexpr int firstTrap = 1;
constexpr int firstTarget = 1;

using History = TrapHistoryManager;

TrapResultData& pending() { return *TrapResultData::getInstance(); }

/// How many check hours have passed since the trap was set or last checked.
int passedHours() { return TimeUtil::calcPastTryCount(pending().getLastCheckTime(), gameTime()); }

/// Stores the next result, and schedules a notification for two check hours after it.
void storeResult(int targetId, int tries, const TrapTarget::Catch& result) {
    constexpr int checksToReminder = 2;
    TrapResultData& data = pending();
    data.setTryCount(tries);
    data.setResultWeight(result.weight);
    data.setResultFoodNumWOBonus(result.foodNum);
    // The try count is measured from this time, so the two must be stored together.
    data.setLastCheckTime(gameTime());
    data.setTargetId(targetId);
    // Cleared with each new result, so the flag of an earlier catch can't carry over.
    data.setIsBigTarget(0);
    // Waits for the commit, so a result that is rolled back schedules no reminder. The time is
    // computed right here, not when the callback runs.
    afterCommit([time = TimeUtil::calcNotificationTime(tries + checksToReminder, gameTime())] {
        LocalNotificationManager::setTrapNotification(time);
    });
}

/// Pays the catch: dia for the snake, food for an animal.
void payResult(Trap& trap, int64_t time) {
    const TrapResultData& data = pending();
    const int target = data.getTargetId();
    if (target == TrapRareTargetId) {
        History::saveRareEventLog(trap.getName(), time, trap.getId());
        UserData::getInstance()->increaseDia(trap.getDiaNum(), true);
        return;
    }
    const HuntTarget* animal = HuntTargetManager::getInstance()->getHuntTarget(target);
    Foods* food = animal ? FoodManager::getInstance()->getFood(animal->getFoodId()) : nullptr;
    // An animal or food that isn't found is neither logged nor paid, but saveTrapResult still sets
    // the trap again.
    if (!food) return;
    const int weight = data.getResultWeight();
    History::saveSuccessLog(trap.getName(), animal->getName(), MyStringUtils::toWeightString(weight), time,
                            trap.getId());
    trap.increamentHuntCount();
    HuntRecord::incrementTrapRecord(target);
    HuntRecord::saveWeight(target, weight);
    if (data.isBigTarget()) HuntRecord::saveBigTargetFlag(target);
    // The stored number excludes the bonus, so the trap's level at the time of the check counts,
    // not the level when it was set.
    food->increaseNum(data.getResultFoodNumWOBonus() + trap.getBonusNum());
}

// Needs at least as many passed hours as tries. With a catch at try 2 and 5 hours passed, hour 1
// is logged as failed, hour 2 as the catch and hours 3 to 5 as full.
void collectCatch(Trap& trap) {
    // Matches the number of rows that the history keeps, so a long absence doesn't write rows that
    // would be trimmed at once.
    constexpr int mostFullHours = 16;
    const int64_t last = pending().getLastCheckTime();
    const int tries = pending().getTryCount();
    const int fullHours = std::min(passedHours() - tries, mostFullHours);
    for (int hour = 1; hour < tries; ++hour)
        History::saveFailedLog(trap.getName(), TimeUtil::calcTrapTime(hour, last), trap.getId());
    payResult(trap, TimeUtil::calcTrapTime(tries, last));
    for (int hour = tries + 1; hour <= tries + fullHours; ++hour)
        History::savePassedLog(trap.getName(), TimeUtil::calcTrapTime(hour, last), trap.getId());
}

// Runs only while the catch is still ahead, so passed stays below the try count.
void collectVegetables(const Trap& trap) {
    const int64_t last = pending().getLastCheckTime();
    const int passed = passedHours();
    for (int hour = 1; hour <= passed; ++hour)
        History::saveFailedLog(trap.getName(), TimeUtil::calcTrapTime(hour, last), trap.getId());
    // The very first check needs no waiting. It must be logged, or the next one would also count as the
    // first.
    if (passed == 0) History::saveFailedLog(trap.getName(), gameTime(), trap.getId());
    // Both values move together, which keeps the catch at the same check hour. With 3 tries and 2
    // hours passed, 1 try remains, counted from now.
    pending().changeTryCountBy(-passed);
    pending().setLastCheckTime(gameTime());
    const auto& [food, num] = trap.getVegetableData();
    if (Foods* vegetable = FoodManager::getInstance()->getFood(food)) vegetable->increaseNum(num);
}

}  // namespace

TrapManager::TrapManager() : traps("traps.json") {}

void TrapManager::initData() {
    // An id of 0 means that no trap is installed yet.
    if (getCurrentTrapId() == 0) installTrap(firstTrap);
}

std::vector<int> TrapManager::getAllOwnTrapIds() {
    std::vector<int> ids;
    for (const Trap* trap : getAllResources())
        if (trap->isOwn()) ids.push_back(trap->getId());
    // Moves each bought trap to the end: owned 1, 2, 3, 4 with 3 and then 2 bought gives 1, 4, 3,
    // 2. An id that isn't in the owned list is skipped.
    for (const int bought : boughtIds)
        if (std::erase(ids, bought) > 0) ids.push_back(bought);
    return ids;
}

int TrapManager::getUnlockedCount() { return SQLiteBase::value<int>(0, "select count(*) from traps"); }

bool TrapManager::buyOrLevelupTrap(int id) {
    Trap* trap = getTrap(id);
    if (!trap) return false;
    return transaction([&] {
        // Ownership is checked before levelup, which turns a purchase into an owned trap. The id
        // joins the list after the commit, so a purchase that is rolled back doesn't appear there.
        if (!trap->isOwn()) afterCommit([this, id] { boughtIds.push_back(id); });
        return trap->levelup();
    });
}

int TrapManager::getCurrentTrapId() { return UserData::getInstance()->getCurrentTrapId(); }

bool TrapManager::installTrap(int id) {
    const Trap* trap = getTrap(id);
    // Setting a trap replaces the stored result, even a catch that wasn't collected, and starts
    // the wait anew.
    return trap && trap->isOwn() && transaction([&] {
               return calcTrapResult(*trap, trap->getRandomTargetId()) &&
                      UserData::getInstance()->setCurrentTrapId(id);
           });
}

bool TrapManager::installTrapForDebug(int id) {
    return transaction([&] { return installTrap(id) && calcTrapResult(*getTrap(id), TrapRareTargetId); });
}

bool TrapManager::installTrapForFirst() {
    return transaction([] {
        // The trap that initData installed is lost if the transaction that created this manager was rolled
        // back.
        if (getCurrentTrapId() == 0) UserData::getInstance()->setCurrentTrapId(firstTrap);
        const TrapTarget* target = TrapTarget::getTrapTarget(firstTarget);
        // With a try count of 0, checkTrapResult is true at once, without waiting for a check
        // hour.
        if (target) storeResult(firstTarget, 0, target->calcTargetData());
        return target != nullptr;
    });
}

bool TrapManager::calcTrapResult(const Trap& trap, int targetId) {
    if (targetId == TrapRareTargetId) {
        storeResult(targetId, 1, {0, trap.getDiaNum()});
        return true;
    }
    const TrapTarget* target = TrapTarget::getTrapTarget(targetId);
    if (!target) return false;
    // Two draws at most, as the third try succeeds without one. At a chance of 50%, the catch
    // comes at try 1 in 50% of cases, at try 2 in 25% and at try 3 in the other 25%.
    constexpr int latest = 3;
    int tries = 1;
    while (tries < latest && !target->calcSuccess(trap.getBonusFreq())) ++tries;
    storeResult(targetId, tries, target->calcTargetData());
    return true;
}

bool TrapManager::didPassedTrapTerm() {
    // Without a stored result there is nothing to check, even if the history is empty.
    if (pending().getTryCount() == TrapResultData::nothingPending) return false;
    return passedHours() > 0 || History::isEmpty();
}

std::string TrapManager::getNextTrapTimeStr() {
    const std::tm next = TimeUtil::localTime(TimeUtil::calcNextHourTime(gameTime()));
    return format("%02d:%02d", next.tm_hour, next.tm_min);
}

bool TrapManager::checkTrapResult() {
    const int tries = pending().getTryCount();
    // A catch that came due earlier still waits for the player, so more hours than tries also
    // count.
    return tries != TrapResultData::nothingPending && passedHours() >= tries;
}

bool TrapManager::saveTrapResult() {
    return transaction([this] {
        Trap* trap = getCurrentTrap();
        if (!trap || !didPassedTrapTerm()) return false;
        // Counts checks that bring only vegetables as well.
        AchievementManager::count("trap_check_count");
        if (!checkTrapResult()) {
            collectVegetables(*trap);
            return true;
        }
        // Must come before installTrap, which overwrites the stored result with the next one.
        collectCatch(*trap);
        return installTrap(trap->getId());
    });
}

bool TrapManager::migrateTrapSuccessCount() {
    const bool isStored = transaction([] {
        // Replaces each count instead of adding to it, so on a save that already counts catches
        // this would lose those trimmed from the history.
        for (const int id : SQLiteBase::rows<int>("select type_id from traps"))
            SQLiteBase::write("update traps set hunt_count=? where type_id=?",
                              TrapHistoryManager::getSuccessCount(id), id);
    });
    save::invalidateCaches();  // the traps cache their counts
    return isStored;
}

}  // namespace dov
