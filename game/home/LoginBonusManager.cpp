/*
 * Hands out the login presents one after another, in the order of the master table. The player's
 * count of taken presents serves as the index of the next one, and TimeData holds the time from
 * which it may be taken. acquireLoginBonus() pays the present and moves both forward in a single
 * transaction.
 */
#include "game/home/LoginBonusManager.h"

#include "game/core/FoodManager.h"
#include "game/core/TimeData.h"
#include "game/core/TimeManager.h"
#include "game/core/TimeUtil.h"
#include "game/core/UserData.h"
#include "game/core/tables/MasterTable.h"
#include "game/progress/TutorialManager.h"

namespace dov {

void LoginBonusManager::LoginBonus::read(MasterColumns& columns) {
    columns("day", day)("reward_dia_num", rewardDiaNum)("reward_ticket_num", rewardTicketNum);
    columns("reward_coin_num", rewardCoinNum)("reward_redcow_num", rewardRedcowNum);
    columns("reward_food_id", rewardFoodId)("reward_food_num", rewardFoodNum);
}

const std::vector<LoginBonusManager::LoginBonus>& LoginBonusManager::getLoginBonusArray() {
    return masterTable<LoginBonus>("login_bonus.json");
}

const LoginBonusManager::LoginBonus* LoginBonusManager::getLoginBonusData() {
    const size_t taken = UserData::getInstance()->getLoginBonusCount();
    // With 2 presents taken this is the entry at index 2, the third one. Once the count reaches
    // the table's size there is none left.
    return taken < getLoginBonusArray().size() ? &getLoginBonusArray()[taken] : nullptr;
}

bool LoginBonusManager::canGetLoginBonus() {
    return TutorialManager::didFinishTutorial() && getLoginBonusData() &&
           TimeData::getInstance()->getNextLoginBonus() < gameTime();
}

const LoginBonusManager::LoginBonus* LoginBonusManager::acquireLoginBonus() {
    constexpr int flyingCoins = 10;
    constexpr int morning = 8;
    if (!canGetLoginBonus()) return nullptr;
    // Fetched before the count goes up, because afterwards getLoginBonusData() would answer with
    // the following present. The reference points into the master table, so it can still be
    // returned at the end.
    const LoginBonus& bonus = *getLoginBonusData();
    const bool isStored = transaction([&] {
        UserData& player = *UserData::getInstance();
        if (bonus.rewardDiaNum > 0) player.increaseDia(bonus.rewardDiaNum, true);
        if (bonus.rewardCoinNum > 0) player.increaseCoin(bonus.rewardCoinNum, flyingCoins, true);
        player.increaseTicket(bonus.rewardTicketNum);
        player.increaseRedcow(bonus.rewardRedcowNum, false);
        // Food ids start above 0, so 0 stands for a present without food.
        if (bonus.rewardFoodId > 0)
            FoodManager::getInstance()->getFood(bonus.rewardFoodId)->increaseNum(bonus.rewardFoodNum);
        // Stored together with the rewards: if the save fails, the same present remains due and
        // nothing was paid.
        TimeData::getInstance()->setNextLoginBonus(TimeUtil::calcNextHourTime(morning));
        player.addLoginBonusCount(1);
    });
    return isStored ? &bonus : nullptr;
}

bool LoginBonusManager::didGetAllLoginBonus() { return UserData::getInstance()->getLoginBonusCount() < 8; }

// The due time must be strictly in the past for canGetLoginBonus(), whose other conditions still
// apply.
void LoginBonusManager::enableForDebug() { TimeData::getInstance()->setNextLoginBonus(gameTime() - 10); }

}  // namespace dov
