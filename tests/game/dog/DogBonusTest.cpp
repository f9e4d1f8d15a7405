/*
 * Checks what the dog brings, how long it rests afterwards and what a failed write leaves behind,
 * against stored player and time data. Tests set flags or deadlines directly, call the manager,
 * then read the same stores back. Deadlines are placed relative to one reading of the clock, taken
 * when the fixture is built.
 */
#include <gtest/gtest.h>

#include "game/core/TimeData.h"
#include "game/core/TimeManager.h"
#include "game/core/UserData.h"
#include "game/dog/DogBonusManager.h"
#include "game/home/HomeFloorItem.h"
#include "game/progress/AchievementManager.h"
#include "tests/support/TestSave.h"

namespace dov {
namespace {

struct DogAtHome : testing::Test {
    TestSave save;
    UserData& player = *UserData::getInstance();
    TimeData& times = *TimeData::getInstance();
    const int64_t now = TimeManager::getInstance()->getCurrentTime();
    DogBonusManager& dog = *DogBonusManager::getInstance();
};

TEST_F(DogAtHome, RestsAfterEachFetch) {
    EXPECT_TRUE(dog.canGetBonus());
    const HomeItemId item = dog.fetch();
    EXPECT_EQ(dog.fetch().num, 0) << "it rests";
    // Still 1 after two calls, so the refused fetch is not counted.
    EXPECT_EQ(AchievementManager::getInstance()->getAchievementData("dog_bonus_count")->getCurrentCount(), 1);
    const std::vector<HomeItemId> floor = HomeFloorItem().getHomeItems();
    ASSERT_EQ(floor.size(), 1u);
    EXPECT_EQ(floor[0].id, item.id);
    EXPECT_EQ(floor[0].num, item.num);
    EXPECT_FALSE(dog.canGetBonus());
    EXPECT_EQ(dog.getLeftTime(), 600);
    EXPECT_EQ(dog.getLeftTimePer(), 0);
    // The percentage is the part of the rest already over: with 150 of 600 seconds left, 450 / 600
    // gives 75.
    times.setNextDogBonus(now + 150);
    EXPECT_EQ(dog.getLeftTimePer(), 75);
    times.setNextDogBonus(now + 1);
    EXPECT_FALSE(dog.canGetBonus());
    dog.enableBonus();
    EXPECT_TRUE(dog.canGetBonus());
}

TEST_F(DogAtHome, TenRubsSaveASecondOfRest) {
    dog.setNextTime();
    // The rows share one rest, and leftover rubs carry over. 9 + 1 make the first ten; 25 then
    // save one second and leave 15, because a call to applyTapBonus takes off one second at most.
    // The next call uses ten more, the one after finds only 5, and the last 5 complete another
    // ten.
    const std::pair<int, int> cases[] = {{9, 600}, {1, 599}, {25, 598}, {0, 597}, {0, 597}, {5, 596}};
    for (const auto& [rubs, left] : cases) {
        for (int i = 0; i < rubs; ++i) dog.increaseTapCount();
        dog.applyTapBonus();
        EXPECT_EQ(dog.getLeftTime(), left);
    }
    for (int i = 0; i < 30; ++i) dog.increaseTapCount();
    dog.setNextTime();
    dog.applyTapBonus();
    EXPECT_EQ(dog.getLeftTime(), 600) << "a new rest resets the rubs";
}

TEST_F(DogAtHome, BringsWhatWasPromisedFirst) {
    struct Case {
        int ufo;
        int64_t lastRedcow;
        int special;
        int item;
        int ufoAfter;
        int specialAfter;
    };
    // One promise is kept per call, and the first flag goes before the special one: row one brings
    // 10009 and leaves special at 1. Flag 3 brings 19999 only when more than 600 seconds have
    // passed, so 601 is enough and 600 is not.
    const Case cases[] = {{1, 0, 1, 10009, 2, 1},         {2, 0, 1, 10010, 2, 0},      {0, 0, 2, 10011, 0, 0},
                          {3, now - 601, 1, 19999, 2, 1}, {3, now - 600, 0, -1, 3, 0}, {2, 0, 0, -1, 2, 0}};
    for (const Case& c : cases) {
        player.setUFOItemFlag(c.ufo);
        player.setDogSpecialItemFlag(c.special);
        times.setUfoRedcowLastGet(c.lastRedcow);
        const HomeItemId item = dog.acquireDogBonus();
        if (c.item < 0) {
            EXPECT_LT(item.id, 10009) << "no promised item is due";
        } else {
            EXPECT_EQ(item.id, c.item);
            EXPECT_EQ(item.num, 1);
        }
        EXPECT_EQ(player.getUFOItemFlag(), c.ufoAfter);
        EXPECT_EQ(player.getDogSpecialItemFlag(), c.specialAfter);
        // Only 19999 may move this time; other finds must leave it alone.
        EXPECT_EQ(times.getUfoRedcowLastGet(), c.item == 19999 ? now : c.lastRedcow);
    }
}

TEST_F(DogAtHome, AFailureKeepsThePromise) {
    player.setUFOItemFlag(1);
    HomeItemId item;
    // The second lambda is the state a failed write must leave: no item, the flag still 1, no rest
    // begun and an empty floor.
    failEachWrite([&] { item = dog.fetch(); },
                  [&] {
                      return item.num == 0 && player.getUFOItemFlag() == 1 && dog.canGetBonus() &&
                             HomeFloorItem().getHomeItems().empty();
                  });
    EXPECT_EQ(item.id, 10009);
}

}  // namespace
}  // namespace dov
