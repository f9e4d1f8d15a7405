/*
 * Checks the game's clock against a device clock that the tests hold and move. The first tests
 * cover ticking, being set after a pause, and storing late times. The others begin something while
 * the date is a year ahead, turn the date back, and look at what remains. What was begun then must
 * neither end at once nor last until the wrong date comes round again.
 */
#include "game/core/TimeManager.h"

#include "engine/app/Clock.h"
#include "game/core/Events.h"
#include "game/core/FoodManager.h"
#include "game/core/TimeData.h"
#include "game/dog/DogBonusManager.h"
#include "game/dog/FeverManager.h"
#include "game/event/DiaExchangeManager.h"
#include "game/event/FishExchangeManager.h"
#include "game/event/FoodExchangeManager.h"
#include "game/event/VegeBonusManager.h"
#include "game/guild/HunterGuildManager.h"
#include "game/home/HuntPointRecovery.h"
#include "game/home/LoginBonusManager.h"
#include "game/home/MorningBonusManager.h"
#include "game/restaurant/StoveManager.h"
#include "game/services/AdManager.h"
#include "game/services/ShareBonus.h"
#include "game/shop/ShopManager.h"
#include "game/trap/TrapHistoryManager.h"
#include "game/trap/TrapManager.h"
#include "tests/game/event/Visiting.h"
#include "tests/support/SavedRows.h"

namespace dov {
namespace {

// Counts the clock's two events, so a test can tell a tick from a newly set time.
struct GameClock : GameTest {
    GameClock() {
        heard.on(events::secTick, [this] { ++ticks; });
        heard.on(events::timeStampRefreshed, [this] { ++refreshs; });
    }
    int ticks = 0;
    int refreshs = 0;
    Listeners heard;
};

TEST_F(GameClock, GoesWithTheGameAndIsSetWithoutWaitingForTheServer) {
    TimeManager& clock = *TimeManager::getInstance();
    EXPECT_EQ(clock.getCurrentTime(), startOfClock);
    // The extra half second keeps the end of the wait away from a tick, so exactly ten whole
    // seconds are counted.
    wait(10.5);
    EXPECT_EQ(ticks, 10);
    EXPECT_EQ(refreshs, 1);
    EXPECT_EQ(clock.getCurrentTime(), startOfClock + 10);

    deviceClock::hold(startOfClock + 5000);  // the game was in the background
    // The new time must be there as soon as the call returns; the test lets no time pass for an
    // answer.
    clock.requestTimestamp();
    EXPECT_EQ(clock.getCurrentTime(), startOfClock + 5000);
    // Setting the clock moves the current time but not the time of launch.
    EXPECT_EQ(clock.getLaunchTime(), startOfClock);
    EXPECT_EQ(TimeData::getInstance()->getLocalTimeLog(), startOfClock + 5000);
    EXPECT_EQ(refreshs, 2);
}

TEST_F(GameClock, RemembersTimesBeyondTheYear2038) {
    // This is above 2147483647, so a 32-bit step anywhere between the clock and the stored value
    // would change it.
    constexpr int64_t later = 4102444800;  // in 2100
    deviceClock::hold(later);
    TimeData::getInstance()->enterBackground();
    EXPECT_EQ(TimeData::getInstance()->getLastBackgroundTime(), later);
    EXPECT_EQ(TimeData::getInstance()->getLastBackgroundTimeForAutoDog(), later);
}

using WrongDate = tests::Visiting;

TEST_F(WrongDate, DelaysNothingOnceItIsCorrected) {
    preparedPlayer::load("late");
    given({"value login_bonus_count 0"});
    haveAds();
    AdManager& ads = *AdManager::getInstance();
    Stove& stove = *StoveManager::getInstance()->getStoves(CookingGenre::boil)[0];
    FoodExchangeManager& vegetables = *FoodExchangeManager::getInstance();
    FishExchangeManager& fish = *FishExchangeManager::getInstance();
    DiaExchangeManager& dia = *DiaExchangeManager::getInstance();
    // Pairs the action that starts a wait with the question whether it is over. The name shows up
    // in a failure, since all waits are checked in the same loops.
    const struct {
        const char* name;
        std::function<void()> begin;
        std::function<bool()> isOver;
    } waits[] = {
        {"video for a hunt point", huntPointRecovery::rewardVideo,
         [&] { return ads.canShowHuntpointRecoverAd(); }},
        {"video for dia", ShopManager::giveVideoReward, [&] { return ads.canShowDiaShopAd(); }},
        {"video for another try", [] { TimeData::getInstance()->setLastHuntGameRetryVideo(now()); },
         [&] { return ads.canShowHuntGameRetryAd(); }},
        {"shared picture", shareBonus::pay, shareBonus::isOpen},
        {"hunt point",
         [] {
             // Using one of three points starts the recovery; the wait is over when the count is
             // back at 3.
             player().setHuntPoint(3);
             player().useHuntPoint();
         },
         [] {
             player().checkAndAcquireHuntPoint();
             return player().getHuntPoint() == 3;
         }},
        {"dish", [&] { stove.startCooking(*FoodManager::getInstance()->getFood(1001)); },
         [&] { return stove.finishedCooking(); }},
        {"trap", [] { TrapManager::getInstance()->installTrap(1); }, TrapManager::checkTrapResult},
        {"dog", [] { DogBonusManager::getInstance()->setNextTime(); },
         [] { return DogBonusManager::getInstance()->canGetBonus(); }},
        {"fever", [] { FeverManager::getInstance()->setNextTime(); },
         [] { return FeverManager::getInstance()->isFeverTimePast(); }},
        {"farmer", VegeBonusManager::setNextVegeTime, VegeBonusManager::canShowVegeBonus},
        {"mole", [] { MorningBonusManager::getInstance()->acquireMorningBonus(); },
         [] { return MorningBonusManager::getInstance()->checkMorningBonus(); }},
        {"login", LoginBonusManager::acquireLoginBonus, LoginBonusManager::canGetLoginBonus},
        {"friends", [] { HunterGuildManager::getInstance()->getBonus(); },
         [] { return HunterGuildManager::getInstance()->canGetBonus(); }},
        {"dia trader", [&] { dia.updateNextAppearTime(); }, [&] { return dia.canShowCharacter(); }},
        {"vegetable trader after a visit",
         [&] { vegetables.canShowCharacter(), vegetables.updateNextAppearTime(); },
         [&] { return vegetables.canShowCharacter(); }},
        {"fish trader's basket", [&] { fish.setExchangeData({{1, 1}}); },
         [&] { return fish.canGetReturnFood(); }},
    };

    constexpr int year = 365 * 86400;
    skip(year);
    for (const auto& wait : waits) wait.begin();
    // These rows are taken while the advanced date still holds. skip(0) moves no time, so a
    // difference would mean that a wait of ordinary length had been shortened.
    const std::string begun = savedRows();
    skip(0);
    EXPECT_EQ(savedRows(), begun) << "no wait is too long";

    // Turning the date back must not hand out everything at once: right afterwards each wait is
    // still running.
    skip(-year);
    for (const auto& wait : waits) EXPECT_FALSE(wait.isOver()) << wait.name;
    // A day and a minute (86400 + 60) has to be enough for the longest of the waits, although they
    // were begun with a date a year later.
    skip(86460);
    for (const auto& wait : waits) EXPECT_TRUE(wait.isOver()) << wait.name;
}

TEST_F(WrongDate, DoesNotKeepATraderInTheHomeUntilThen) {
    constexpr int year = 365 * 86400;
    preparedPlayer::load("late");
    DiaExchangeManager& dia = *DiaExchangeManager::getInstance();
    skip(year);
    // The trader arrives under the wrong date. Once it is corrected his stay has to count as over,
    // or he would remain for about a year.
    EXPECT_TRUE(dia.canShowCharacter());
    EXPECT_FALSE(dia.isTimeUp());
    skip(-year);
    EXPECT_TRUE(dia.isTimeUp());
}

TEST_F(WrongDate, LeavesTheCookwareItsUse) {
    preparedPlayer::load("late");
    constexpr int year = 365 * 86400;
    Stove& stove = *StoveManager::getInstance()->getStoves(CookingGenre::boil)[0];
    Foods& dish = *FoodManager::getInstance()->getFood(1001);
    // The dish must cook faster than its base time here, or the last check could not tell the two
    // durations apart.
    ASSERT_LT(dish.getCookingTime(), dish.getCookingTimeBase());
    skip(year);
    EXPECT_TRUE(stove.startCooking(dish));
    skip(-year);
    // The finish is counted anew from the corrected time with the shortened duration, so the
    // cookware's advantage is not lost.
    EXPECT_EQ(stove.getFinishCookingTime(), now() + dish.getCookingTime());
}

TEST_F(WrongDate, DoesNotHideLaterRowsOfTheTrapsHistory) {
    constexpr int year = 365 * 86400;
    constexpr int mostRows = 16;
    skip(year);
    // The rows get distinct times, one second apart, and fill the history with dates a year ahead.
    for (int i = 0; i < mostRows; ++i) TrapHistoryManager::savePassedLog("trap", now() - i, 1);
    skip(-year);
    skip(60);
    // The seventeenth row has the earliest date of all. Sorting or trimming by the stored dates
    // alone would put it last or drop it, yet it has to come first.
    TrapHistoryManager::saveFailedLog("trap", now(), 1);
    const std::vector<TrapHistory> rows = TrapHistoryManager::getAllResources();
    EXPECT_EQ(rows.size(), 16u);
    EXPECT_EQ(rows.at(0).resultType, TrapHistoryManager::failed);
}

}  // namespace
}  // namespace dov
