#include "game/home/HomeItemCommiter.h"

#include "game/core/FoodManager.h"
#include "game/core/UserData.h"
#include "game/home/HomeItemId.h"
#include "game/home/JunkItemManager.h"

namespace dov {
namespace {

int numOf(int id) {
    if (id == HomeItemId::redcow) return UserData::getInstance()->getRedcow();
    if (id == HomeItemId::dia) return UserData::getInstance()->getDiamond();
    if (id < HomeItemId::anyJunkItem) return FoodManager::getInstance()->getFood(id)->getOwnNum();
    return JunkItemManager::getInstance()->getJunkItem(id - HomeItemId::anyJunkItem)->getCurrentNum();
}

void give(int id, int num) {
    if (id == HomeItemId::redcow) {
        UserData::getInstance()->increaseRedcow(num, true);
    } else if (id == HomeItemId::dia) {
        UserData::getInstance()->increaseDiaNoRefresh(num);  // the purse follows the flying dia
    } else if (id < HomeItemId::anyJunkItem) {
        FoodManager::getInstance()->getFood(id)->increaseNum(num);
    } else {
        JunkItemManager::getInstance()->getJunkItem(id - HomeItemId::anyJunkItem)->increaseNum(num);
    }
}

}  // namespace

int HomeItemCommiter::pickUp(const std::string& table, int id) {
    constexpr double pause = 0.5;
    ++pickedUp[{table, id}];
    timers.once("commit", pause, [this] { commit(); });
    int num = numOf(id);
    for (const auto& [place, count] : pickedUp)
        if (place.second == id) num += count;
    return num;
}

bool HomeItemCommiter::commit() {
    return transaction([this] {
        afterCommit([this] { reset(); });  // before anybody hears of the new things
        for (const auto& [place, num] : pickedUp) {
            const auto& [table, id] = place;
            give(id, num);
            SQLiteBase::write("update " + table + " set num=num-? where item_id=?", num, id);
        }
    });
}

void HomeItemCommiter::reset() {
    pickedUp.clear();
    timers.cancelAll();
}

}  // namespace dov
