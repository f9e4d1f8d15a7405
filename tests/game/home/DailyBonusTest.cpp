/*
 * Checks the gifts and recoveries at home: the mole's morning present, the sparrow's video bonus
 * and the ways to regain a hunt point. Times are set relative to the game's clock and rolls are
 * fixed, so each outcome is known. `failEachWrite` runs an action with its database writes
 * failing, expects the given condition to hold still, and finally lets the action succeed; the
 * lines after it rely on that success.
 */
#include "game/core/FoodManager.h"
#include "game/core/OtherParameter.h"
#include "game/core/TimeData.h"
#include "game/core/TimeManager.h"
#include "game/dog/Events.h"
#include "game/home/HomeVideoBonusManager.h"
#include "game/home/HuntPointRecovery.h"
#include "game/home/MorningBonusManager.h"
#include "game/home/VideoRewardHistory.h"
#include "game/progress/AchievementManager.h"
#include "game/services/AdManager.h"
#include "tests/support/AtHome.h"
#include "tests/support/Dice.h"
#include "tests/support/TestSave.h"

namespace dov {
namespace {

struct DailyBonus : tests::AtHome {
    static int64_t now() { return TimeManager::getInstance()->getCurrentTime(); }
    // A negative number puts the visit into the future, as if the clock had been turned back
    // since.
    static void sparrowCame(int64_t secondsAgo) {
        SQLiteBase::write("insert into video_reward_history values('home_bird_bonus', ?)",
                          now() - secondsAgo);
    }
    static int sparrowsRemembered() {
        return SQLiteBase::value<int>(0, "select count(*) from video_reward_history");
    }

    TestSave save;
    MorningBonusManager& mole = *MorningBonusManager::getInstance();
};

TEST_F(DailyBonus, TheMoleFirstComesTheNextMorning) {
    constexpr int64_t nextMorning = startOfClock + 23 * 3600;
    EXPECT_FALSE(mole.checkMorningBonus());
    EXPECT_EQ(TimeData::getInstance()->getNextMorningBonus(), nextMorning);
    mole.setBonusForDebug();
    EXPECT_TRUE(mole.checkMorningBonus());
    failEachWrite([&] { mole.acquireMorningBonus(); }, [&] { return mole.checkMorningBonus(); });
    // The present was made due early, and taking it leads to the same next morning, not to one a
    // day later.
    EXPECT_EQ(TimeData::getInstance()->getNextMorningBonus(), nextMorning);
}

TEST_F(DailyBonus, TheMoleGivesWhatItSays) {
    // The player owns dia from the start, so the sum begins with them.
    std::map<int, int> said{{MorningBonusManager::dia, player().getDiamond()}};
    for (int day = 0; day < 40; ++day) {
        // The clock stands nearly still, so acquiring itself does not ask whether the present is
        // due; `checkMorningBonus` does. A missing present would throw here.
        const BonusBase::BonusData present = mole.acquireMorningBonus().value();
        said[present.itemId] += present.num;
    }
    // Forty days must have brought a ticket and at least one food, or the comparison below would
    // leave out a kind of gift.
    ASSERT_TRUE(said.contains(MorningBonusManager::ticket) && said.size() > 2);
    for (const auto& [id, count] : said) {
        EXPECT_EQ(count, id == MorningBonusManager::dia ? player().getDiamond()
                         : id == MorningBonusManager::ticket
                             ? player().getTicket()
                             : FoodManager::getInstance()->getFood(id)->getOwnNum());
    }
}

TEST_F(DailyBonus, TheSparrowKeepsItsPauseAndItsDailyLimit) {
    haveAds();
    AdManager::getInstance()->migration();  // at most five of its videos a day, 1800 ± 180 seconds apart
    HomeVideoBonusManager& sparrow = *HomeVideoBonusManager::getInstance();
    struct Case {
        std::vector<int64_t> secondsAgo;
        bool comes;
        int remembered;
    };
    // The random pause lies between 1620 and 1980 seconds, so 1600 is always too short and 2000
    // always enough. A visit 90000 seconds ago is more than a day old and does not count towards
    // the limit, one 86000 seconds ago does. At most five visits are kept.
    for (const Case& row : std::vector<Case>{{{}, true, 0},
                                             {{1600}, false, 1},
                                             {{2000}, true, 1},
                                             {{2000, 4000, 6000, 8000, 90000}, true, 5},
                                             {{2000, 4000, 6000, 8000, 86000, 90000}, false, 5},
                                             {{2000, -5000}, false, 1}}) {  // the clock was turned back
        SQLiteBase::write("delete from video_reward_history");
        for (const int64_t seconds : row.secondsAgo) sparrowCame(seconds);
        EXPECT_EQ(sparrow.canGetBonus(), row.comes) << testing::PrintToString(row.secondsAgo);
        EXPECT_EQ(sparrowsRemembered(), row.remembered) << testing::PrintToString(row.secondsAgo);
    }
    // The last row's first question dropped the visit from the future and still answered no. Asked
    // again, the sparrow goes by the visit 2000 seconds ago and comes.
    EXPECT_TRUE(sparrow.canGetBonus());
}

TEST_F(DailyBonus, TheSparrowsBoneHasOneChanceMoreThanItWeighsAndIsCountedWithIt) {
    OtherParameter::getInstance()->setSparrowBonusDiaPer(3);
    OtherParameter::getInstance()->setSparrowBonusFeverPer(0);
    given({"time next_fever_time 86400"});
    // With weights 3 and 0 the roll has four values: 0 to 2 give dia, and 3 gives the bone in
    // spite of its weight of 0.
    rollNext(0, 3, 2);
    EXPECT_EQ(HomeVideoBonusManager::getBonusDataRandomly().itemId, HomeVideoBonusManager::dia);

    int told = 0;
    const Listener listener = events::feverEnabled.listen([&] { ++told; });
    const AchievementData& birds = *AchievementManager::getInstance()->getAchievementData("bird_bonus_count");
    failEachWrite(
        [] {
            // The action runs again after each failed write, so the roll has to be fixed anew
            // every time.
            rollNext(0, 3, 3);
            HomeVideoBonusManager::acquireBonus();
        },
        [&] { return told == 0; });
    EXPECT_EQ(told, 1);
    EXPECT_EQ(birds.getCurrentCount(), 1);
    EXPECT_EQ(TimeData::getInstance()->getNextFeverTime(), now());

    given({"time next_fever_time -10"});  // the chef already has a bone
    rollNext(0, 3, 3);
    EXPECT_EQ(HomeVideoBonusManager::getBonusDataRandomly().itemId, HomeVideoBonusManager::dia);
}

TEST_F(DailyBonus, ARedcowIsDrunkOnlyForAHuntPoint) {
    given({"value redcow 1", "value hunt_point 3"});
    // With all hunt points there, the drink is refused and not used up, as it is still there
    // below.
    EXPECT_FALSE(huntPointRecovery::drinkRedcow());
    for (int i = 0; i < 3; ++i) player().useHuntPoint();
    const int64_t lastRecovery = now() - 600;
    // Set after the points have been used, so that their use cannot change it.
    TimeData::getInstance()->setHuntPointUsedTime(lastRecovery);
    failEachWrite(huntPointRecovery::drinkRedcow, [] { return player().getHuntPoint() == 0; });
    // The only drink is gone. The video below needs none and brings the second point.
    EXPECT_FALSE(huntPointRecovery::drinkRedcow());
    failEachWrite(huntPointRecovery::rewardVideo, [] { return player().getHuntPoint() == 1; });
    EXPECT_EQ(player().getHuntPoint(), 2);
    EXPECT_EQ(TimeData::getInstance()->getHuntPointUsedTime(), lastRecovery)
        << "the next point's time must not change";
}

}  // namespace
}  // namespace dov
