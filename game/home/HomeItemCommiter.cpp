/*
 * Counts picked-up items in memory and later moves them from their table into the player's
 * possessions in one transaction. pickUp() only raises a count in pickedUp and sets the timer;
 * commit() gives the items and lowers the rows they came from; reset() empties the counts. Until a
 * commit, the number reported to the player is the stored one plus what waits in pickedUp.
 */
#include "game/home/HomeItemCommiter.h"

#include <algorithm>
#include <optional>

#include "game/core/FoodManager.h"
#include "game/core/UserData.h"
#include "game/home/Events.h"
#include "game/home/HomeItemId.h"
#include "game/home/JunkItemManager.h"

namespace dov {
namespace {

/// How many the player has; `nullopt` for an id that this version of the game doesn't know.
std::optional<int> numOf(int id) {
    // Has to be tested before the junk items: 19999 lies in their range and would otherwise be
    // looked up as junk item 10000.
    if (id == HomeItemId::redcow) return UserData::getInstance()->getRedcow();
    if (id == HomeItemId::dia) return UserData::getInstance()->getDiamond();
    if (id < HomeItemId::anyJunkItem) {
        const Foods* food = FoodManager::getInstance()->getFood(id);
        return food ? std::optional(food->getOwnNum()) : std::nullopt;
    }
    const JunkItem* junk = JunkItemManager::getInstance()->getJunkItem(id - HomeItemId::anyJunkItem);
    return junk ? std::optional(junk->getCurrentNum()) : std::nullopt;
}

int countOnFloor(const std::string& table, int id) {
    return SQLiteBase::value<int>(0, "select num from " + table + " where item_id=? and num>0", id);
}

void give(int id, int num) {
    if (id == HomeItemId::redcow) {
        UserData::getInstance()->increaseRedcow(num, true);
    } else if (id == HomeItemId::dia) {
        UserData::getInstance()->increaseDiaNoRefresh(num);  // the wallet updates when the flying dia arrive
    } else if (id < HomeItemId::anyJunkItem) {
        // There is no null check, because pickUp() lets only known ids into pickedUp.
        FoodManager::getInstance()->getFood(id)->increaseNum(num);
    } else {
        JunkItemManager::getInstance()->getJunkItem(id - HomeItemId::anyJunkItem)->increaseNum(num);
    }
}

}  // namespace

bool HomeItemCommiter::isKnown(int id) { return numOf(id).has_value(); }

int HomeItemCommiter::pickUp(const std::string& table, int id) {
    constexpr double pause = 0.5;
    if (!isKnown(id)) return 0;
    int& picked = pickedUp[{table, id}];
    // The count stops at what the table still holds, so repeated taps can't pick up more than is
    // there.
    if (picked < countOnFloor(table, id)) ++picked;
    timers.once("commit", pause, [this] { commit(); });
    int num = numOf(id).value_or(0);
    // Waiting items from both tables count: with 3 stored, 2 picked from the floor and 1 from the
    // dog's finds, the result is 6.
    for (const auto& [place, count] : pickedUp)
        if (place.second == id) num += count;
    return num;
}

bool HomeItemCommiter::commit() {
    return transaction([this] {
        afterCommit([this] { reset(); });  // runs first, so that listeners don't count these items twice
        for (const auto& [place, picked] : pickedUp) {
            const auto& [table, id] = place;
            // The row is read again: with 3 picked but only 2 left, 2 are given and subtracted, so
            // num doesn't fall below zero.
            const int num = std::min(picked, countOnFloor(table, id));
            if (num == 0) continue;
            give(id, num);
            SQLiteBase::write("update " + table + " set num=num-? where item_id=?", num, id);
        }
        // Registered after reset(), so refreshWallet() finds pickedUp empty and clears the flag.
        if (isWalletStale) afterCommit([this] { refreshWallet(); });
    });
}

void HomeItemCommiter::refreshWallet() {
    isWalletStale = !pickedUp.empty();
    events::walletRefresh.send();
}

void HomeItemCommiter::reset() {
    pickedUp.clear();
    timers.cancelAll();
}

}  // namespace dov
