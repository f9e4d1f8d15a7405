/*
 * Schedules the mole's visits and pays out what it digs up. The time of the next visit is kept in
 * TimeData, where 0 means that none was ever scheduled. initData() has to load the table before
 * acquireMorningBonus() can draw from it by rank.
 */
#include "game/home/MorningBonusManager.h"

#include "game/core/FoodManager.h"
#include "game/core/TimeData.h"
#include "game/core/TimeManager.h"
#include "game/core/TimeUtil.h"
#include "game/core/UserData.h"
#include "game/home/LoginBonusManager.h"

namespace dov {
namespace {

bool waitForNextMorning() {
    constexpr int hour = 8;
    return TimeData::getInstance()->setNextMorningBonus(TimeUtil::calcNextHourTime(hour));
}

}  // namespace

void MorningBonusManager::initData() { load("morning_bonus.json"); }

bool MorningBonusManager::checkMorningBonus() {
    const int64_t next = TimeData::getInstance()->getNextMorningBonus();
    if (next != 0) return next < gameTime();
    // Asking has a side effect here: it stores the first visit's time, and the answer is still no
    // for this call.
    if (LoginBonusManager::didGetAllLoginBonus()) waitForNextMorning();
    return false;
}

std::optional<BonusBase::BonusData> MorningBonusManager::acquireMorningBonus() {
    UserData& player = *UserData::getInstance();
    const BonusData present = getBonusDataRandomly(player.getRank());
    const bool isStored = transaction([&] {
        if (present.itemId == ticket) {
            player.increaseTicket(present.num);
        } else if (present.itemId == dia) {
            player.increaseDia(present.num, true);
        } else {
            Foods* const food = FoodManager::getInstance()->getFood(present.itemId);
            // An unknown food ends the block before anything is written, so the visit isn't moved
            // to the next morning.
            if (!food) return false;
            food->increaseNum(present.num);
        }
        // Part of the same transaction as the present, so one visit can't pay twice.
        return waitForNextMorning();
    });
    return isStored ? std::optional(present) : std::nullopt;
}

void MorningBonusManager::setBonusForDebug() {
    TimeData::getInstance()->setNextMorningBonus(gameTime() - 7200);
}

}  // namespace dov
