/*
 * Takes the login presents day by day and checks what they add to the save. An acquireLoginBonus()
 * that succeeds moves the next present to the time calcNextHourTime(8) gives, so a second call
 * gets null. An unfinished tutorial blocks the present, and a failed write must leave it to be
 * taken later.
 */
#include <gtest/gtest.h>

#include "game/core/FoodManager.h"
#include "game/core/TimeData.h"
#include "game/core/TimeManager.h"
#include "game/core/TimeUtil.h"
#include "game/core/UserData.h"
#include "game/home/LoginBonusManager.h"
#include "game/progress/TutorialManager.h"
#include "tests/support/TestSave.h"

namespace dov {
namespace {

struct LoginBonuses : testing::Test {
    // Presents need the tutorial to have come this far; WaitForTheTutorial sets the status back to
    // see them refused.
    LoginBonuses() { player.setTutorialStatus(TutorialManager::restaurantGoal); }

    TestSave save;
    UserData& player = *UserData::getInstance();
    TimeData& times = *TimeData::getInstance();
    TimeManager& clock = *TimeManager::getInstance();  // starts the game's clock
};

TEST_F(LoginBonuses, ComeOnSevenDays) {
    const int dia = player.getDiamond();
    const int coin = player.getCoin();
    for (int day = 1; day <= 7; ++day) {
        ASSERT_TRUE(LoginBonusManager::canGetLoginBonus()) << day;
        EXPECT_EQ(LoginBonusManager::getLoginBonusData()->day, day);
        EXPECT_EQ(LoginBonusManager::acquireLoginBonus()->day, day);
        EXPECT_FALSE(LoginBonusManager::canGetLoginBonus());
        EXPECT_EQ(times.getNextLoginBonus(), TimeUtil::calcNextHourTime(8));
        EXPECT_EQ(LoginBonusManager::acquireLoginBonus(), nullptr);
        // Makes the next present due at once. It also runs after day 7, so the refusal below comes
        // from the count of presents and not from the time.
        LoginBonusManager::enableForDebug();
    }
    EXPECT_FALSE(LoginBonusManager::canGetLoginBonus()) << "there are only seven bonuses";
    EXPECT_EQ(FoodManager::getInstance()->getFood(511)->getOwnNum(), 10);
    EXPECT_EQ(player.getDiamond(), dia + 30);
    EXPECT_EQ(player.getCoin(), coin + 3000);
    EXPECT_EQ(player.getTicket(), 20);
    EXPECT_EQ(player.getRedcow(), 7);
}

TEST_F(LoginBonuses, WaitForTheTutorial) {
    player.setTutorialStatus(TutorialManager::openingStory);
    EXPECT_FALSE(LoginBonusManager::canGetLoginBonus());
}

TEST_F(LoginBonuses, AFailureKeepsThePresent) {
    const Foods& apples = *FoodManager::getInstance()->getFood(511);
    const LoginBonusManager::LoginBonus* bonus = nullptr;
    // Each failed attempt must leave null in bonus and no apples; the ten then come from the one
    // call that succeeds.
    failEachWrite([&] { bonus = LoginBonusManager::acquireLoginBonus(); },
                  [&] { return !bonus && apples.getOwnNum() == 0 && LoginBonusManager::canGetLoginBonus(); });
    EXPECT_EQ(apples.getOwnNum(), 10);
}

}  // namespace
}  // namespace dov
