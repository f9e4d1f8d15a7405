/*
 * Drives the achievement counters through AchievementManager and checks when rewards become due,
 * what they pay and what survives a restart. The counts come from static calls by key or from
 * AchievementData directly, and acquireReward() then hands out the waiting rewards one by one, in
 * list order. Taking a reward writes to the player, the achievement and the "complete_count"
 * achievement together, so that step is also tested with failing writes. After save.restart() the
 * tests fetch the manager again instead of using the fixture's references, which were bound before
 * it. The other tests cover the daily login count, a one-time recount of big catches and the calls
 * made to the phone.
 */
#include <gtest/gtest.h>

#include "engine/io/Settings.h"
#include "engine/java/Java.h"
#include "game/core/TimeData.h"
#include "game/core/TimeManager.h"
#include "game/core/UserData.h"
#include "game/progress/AchievementManager.h"
#include "game/restaurant/RecipeManager.h"
#include "game/services/GameSharing.h"
#include "tests/support/Record.h"
#include "tests/support/TestSave.h"

namespace dov {
namespace {

struct Achievements : testing::Test {
    // Builds an achievement from a row of its own, apart from the manager's list, so a test can
    // choose the rewards. The key decides whether the phone knows the achievement; the default
    // "tested" is unknown to it.
    static AchievementData achievement(const char* rewards, const char* key = "tested") {
        return recordOf<AchievementData>(
            {{{"id", "99"}, {"name", ""}, {"desc", ""}, {"key", key}, {"reward_data", rewards}}});
    }
    int badge() { return achievements.getNewAchievementCount(); }

    // Must stay the first member: members are initialised in the order of declaration, and those
    // below already ask the singletons for their data.
    TestSave save;
    UserData& player = *UserData::getInstance();
    AchievementManager& achievements = *AchievementManager::getInstance();
    AchievementData& cooking = *achievements.getAchievementData("cooking_count");
    AchievementData& claims = *achievements.getAchievementData("complete_count");
};

TEST_F(Achievements, TheirRewardsWaitUntilTheyAreTaken) {
    const auto& rewards = cooking.getRewardDataArray();
    ASSERT_GT(rewards.size(), 2u);
    // One short of the first reward, so nothing is due yet. The unknown key on the next line must
    // be ignored without changing the badge.
    AchievementManager::count("cooking_count", rewards[0].need - 1);
    AchievementManager::count("never heard of");
    EXPECT_EQ(badge(), 0);
    EXPECT_EQ(cooking.acquireReward(), nullptr);
    AchievementManager::count("cooking_count");
    EXPECT_EQ(badge(), 1);
    // The total is now rewards[0].need + rewards[1].need, which reaches the second reward too. It
    // has to stay below the third, because nothing may be left after two are taken.
    AchievementManager::count("cooking_count", rewards[1].need);
    EXPECT_EQ(badge(), 1) << "two rewards wait, but the badge counts only the next one";

    save.restart();
    AchievementManager& after = *AchievementManager::getInstance();
    AchievementData& again = *after.getAchievementData("cooking_count");
    // Taking the first reward makes the second the waiting one, so the badge is 1 before both
    // rounds and drops to 0 after them.
    for (const int index : {0, 1}) {
        EXPECT_EQ(after.getNewAchievementCount(), 1);
        const auto* taken = again.acquireReward();
        ASSERT_NE(taken, nullptr);
        EXPECT_EQ(taken->index, index);
    }
    EXPECT_EQ(after.getNewAchievementCount(), 0);
    EXPECT_EQ(again.acquireReward(), nullptr);
    EXPECT_EQ(again.getCurrentRewardData().index, 2);
    // The two rewards taken above were themselves counted here.
    EXPECT_EQ(after.getAchievementData("complete_count")->getCurrentCount(), 2);
}

TEST_F(Achievements, GiveDiaCoinsTicketsAndRecipes) {
    // An entry reads need:type:value. "3" has too few parts and "3:1:4:1" too many, so five of the
    // seven remain, with needs 1 to 5. For type 4 the value is the recipe's id, not an amount.
    // Type 9 is unknown but still kept: it has an empty text and can be taken like the others.
    AchievementData counted = achievement("1:1:5,2:2:300,3,3:3:4,3:1:4:1,4:4:7,5:9:1");
    ASSERT_EQ(counted.getRewardDataArray().size(), 5u) << "invalid rewards must be left out";
    player.setDiamond(0);
    player.setCoin(0);
    // 9 is beyond the highest need of 5, so the five rewards are due at once, yet each call of
    // acquireReward() pays just one.
    counted.increaseCount(9);
    const std::string texts[] = {"ダイヤ5個", "コイン300個", "チケット4個",
                                 "レシピ「" + RecipeManager::getInstance()->getRecipe(7)->getName() + "」",
                                 ""};
    for (const std::string& text : texts) {
        EXPECT_FALSE(counted.isMax());
        EXPECT_EQ(counted.getRewardText(), text);
        EXPECT_NE(counted.acquireReward(), nullptr);
    }
    EXPECT_EQ(player.getDiamond(), 5);
    EXPECT_EQ(player.getCoin(), 300);
    EXPECT_EQ(player.getTicket(), 4);
    EXPECT_TRUE(RecipeManager::getInstance()->hasRecipe(7));
    EXPECT_TRUE(counted.isMax());
    EXPECT_EQ(counted.getCurrentRewardData().need, 5) << "the list must still show the last reward";
    // Counting goes on after the last reward, from 9 to 10, but brings nothing more to take.
    counted.increaseCount(1);
    EXPECT_EQ(counted.getCurrentCount(), 10);
    EXPECT_EQ(counted.acquireReward(), nullptr);
}

TEST_F(Achievements, TakingARewardIsCountedButForThatItself) {
    // This achievement counts taken rewards, so if its own reward counted as well, taking it would
    // push its own progress forward.
    claims.increaseCount(claims.getCurrentRewardData().need);
    const int before = claims.getCurrentCount();
    claims.acquireReward();
    EXPECT_EQ(claims.getCurrentCount(), before);
    cooking.increaseCount(cooking.getCurrentRewardData().need);
    const int coins = player.getCoin();
    // While a write fails, the coins, both achievements and the badge must be as they were before.
    // Afterwards the reward has been taken exactly once, as the count of before + 1 shows.
    failEachWrite([&] { cooking.acquireReward(); },
                  [&] {
                      return player.getCoin() == coins && claims.getCurrentCount() == before &&
                             cooking.checkComplete() && badge() == 1;
                  });
    EXPECT_EQ(claims.getCurrentCount(), before + 1);
    EXPECT_FALSE(cooking.checkComplete());
}

TEST_F(Achievements, ADayIsCountedOnce) {
    constexpr int64_t hour = 3600;
    // The stored times are compared with this value exactly, so the clock has to stand still
    // during the loop.
    const int64_t now = TimeManager::getInstance()->getCurrentTime();
    TimeData& times = *TimeData::getInstance();
    struct Case {
        int64_t last;
        int days;
        int64_t lastAfter;
    };
    // The rows build on each other, as the count is kept between them. No earlier login counts as
    // day 1; after 23 hours neither count nor time changes; after 24 hours it is day 2. A login
    // time in the future adds no day but is set back to now, so that the 24 hours run from there.
    const Case cases[] = {
        {0, 1, now}, {now - 23 * hour, 1, now - 23 * hour}, {now - 24 * hour, 2, now}, {now + hour, 2, now}};
    for (const auto& [last, days, lastAfter] : cases) {
        times.setLastLoginTimeForAchievement(last);
        AchievementManager::checkAndIncreLogin();
        EXPECT_EQ(achievements.getAchievementData("login_count")->getCurrentCount(), days);
        EXPECT_EQ(times.getLastLoginTimeForAchievement(), lastAfter);
    }
}

TEST_F(Achievements, EveryLaunchSetsTheBadge) {
    AchievementManager::checkAndIncreLogin();
    cooking.increaseCount(cooking.getRewardDataArray()[0].need);
    const int waiting = badge();
    save.restart();
    // The second check falls on the same day and counts no login, yet it must still work out the
    // badge from the achievements, as the settings no longer hold anything.
    settings().removeAll();
    AchievementManager::checkAndIncreLogin();
    EXPECT_GT(waiting, 0);
    EXPECT_EQ(AchievementManager::getNewAchievementCount(), waiting);
}

TEST_F(Achievements, BigCatchesOfEarlierVersionsCount) {
    constexpr const char* isDone = "DefaultKeyAchievementBigHuntBugFix";
    const std::string big = "big_hunt_comp_count";
    EXPECT_TRUE(settings().getBool(isDone));
    // Targets 1, 2 and 4 have the flag and target 3 does not, so a recount finds 3.
    SQLiteBase::write(
        "insert into hunt_record (target_id, did_get_big_target) values(1,1), (2,1), (3,0), (4,1)");
    // With the flag set, the stored 1 stays. Without it, the recount raises 1 to 3 but leaves 5
    // alone, since it may not lower a count.
    for (const auto& [wasDone, stored, count] : {std::tuple{true, 1, 1}, {false, 1, 3}, {false, 5, 5}}) {
        AchievementData& catches = *AchievementManager::getInstance()->getAchievementData(big);
        // increaseCount() takes a difference: the rounds add 1, 0 and 2 to reach 1, 1 and 5.
        catches.increaseCount(stored - catches.getCurrentCount());
        settings().set(isDone, wasDone);
        // The flag has to be written out before the restart, or the new start would not see it.
        settings().flush();
        save.restart();
        EXPECT_EQ(AchievementManager::getInstance()->getAchievementData(big)->getCurrentCount(), count);
        EXPECT_TRUE(settings().getBool(isDone));
    }
    settings().set(isDone, false);
    settings().flush();
    save.restart();
    // The manager is first created inside the transaction. Its pointer is not null, so the lambda
    // returns false and the recount is undone; the flag must then stay unset too.
    EXPECT_FALSE(transaction([] { return !AchievementManager::getInstance(); }))
        << "the transaction must be rolled back";
    EXPECT_FALSE(settings().getBool(isDone)) << "the next start must count them again";
}

TEST_F(Achievements, ThePhoneHearsOfThoseThatAreComplete) {
    AchievementData sales = achievement("1:1:1", "total_sell_coin");
    AchievementData own = achievement("1:1:1");
    // Returns the unlock calls made since the last java::forget() and then answers that somebody
    // is signed in. The first use therefore reports what happened while nobody was, and later uses
    // what happened after.
    const auto told = [] {
        std::vector<std::string> calls = java::asked();
        std::erase_if(calls,
                      [](const std::string& call) { return call.find("unlockAchievement") == call.npos; });
        java::forget();
        java::answerWith("GooglePlusManager", "isSignedIn", true);
        return calls;
    };
    java::forget();
    AchievementData logins = achievement("1:1:1", "login_count");
    logins.increaseCount(1);
    logins.acquireReward();
    EXPECT_TRUE(told().empty()) << "nobody is signed in";
    // Calls the phone directly to learn what the call for this achievement looks like; the one
    // made by acquireReward() must match it.
    GameSharing::unlockAchievement(GameSharing::totalSellCoin);
    const std::vector<std::string> ofSales = told();
    ASSERT_EQ(ofSales.size(), 1u);
    sales.increaseCount(1);
    sales.acquireReward();
    EXPECT_EQ(told(), ofSales);
    own.increaseCount(1);
    own.acquireReward();
    cooking.checkAndUnlockGameCenterAchievement();
    EXPECT_TRUE(told().empty()) << "one achievement is unknown to the phone, one not complete";
    java::forget();
}

}  // namespace
}  // namespace dov
