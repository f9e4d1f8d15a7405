/*
 * Checks what the dog collects while the player is away and how a drawn find becomes a home item.
 * The tests set the last background time back from a fixed present, run the check directly or
 * through the time stamp event, and then compare the item count, the stored time and the number of
 * announcements.
 */
#include <gtest/gtest.h>

#include "game/core/Events.h"
#include "game/core/OtherParameter.h"
#include "game/core/TimeData.h"
#include "game/core/TimeManager.h"
#include "game/core/UserData.h"
#include "game/dog/DogAutoBonusManager.h"
#include "game/dog/DogFind.h"
#include "game/dog/Events.h"
#include "game/progress/TutorialManager.h"
#include "tests/support/Dice.h"
#include "tests/support/DogFinds.h"
#include "tests/support/TestSave.h"

namespace dov {
namespace {

struct DogAlone : testing::Test {
    DogAlone() {
        player.setTutorialStatus(TutorialManager::restaurantGoal);
        announced.on(events::dogAutoBonusRefreshed, [this] { ++announcements; });
    }
    void leftBefore(int64_t seconds) { times.setLastBackgroundTimeForAutoDog(now - seconds); }
    /// How many things the dog has found. Each find is one thing, unless a test changes that.
    int finds() { return dog.getAllItemCount(); }

    // Declared first so that the save is in place before the members below fetch their managers.
    TestSave save;
    UserData& player = *UserData::getInstance();
    TimeData& times = *TimeData::getInstance();
    const int64_t now = TimeManager::getInstance()->getCurrentTime();
    const int interval = OtherParameter::getInstance()->getAutoBonusCheckInterval();
    DogAutoBonusManager& dog = *DogAutoBonusManager::getInstance();
    Listeners announced;
    int announcements = 0;
};

TEST_F(DogAlone, FindsOneThingInEachInterval) {
    // 2.9 intervals count as 2, one second too few counts as none, and so does a last visit in the
    // future. 100 intervals give only 6, the most for one absence.
    const std::pair<int64_t, int> cases[] = {
        {interval * 29 / 10, 2}, {interval - 1, 0}, {-interval, 0}, {interval * 100LL, 6}};
    int sum = 0;
    for (const auto& [away, found] : cases) {
        leftBefore(away);
        dog.checkAndSaveBonus();
        EXPECT_EQ(finds(), sum += found) << "away for " << away;
        // The time moves to now even when nothing was found, so a started interval is not carried
        // over.
        EXPECT_EQ(times.getLastBackgroundTimeForAutoDog(), now);
    }
    EXPECT_EQ(announcements, 4);
    leftBefore(interval);
    events::timeStampRefreshed.send();
    EXPECT_EQ(finds(), sum + 1);
}

TEST_F(DogAlone, StaysWhereItIsDuringTheTutorial) {
    // 0 stands for a player who has never been away and must stay 0.
    times.setLastBackgroundTimeForAutoDog(0);
    dog.checkAndSaveBonus();
    EXPECT_EQ(times.getLastBackgroundTimeForAutoDog(), 0) << "the player has not been away yet";
    player.setTutorialStatus(TutorialManager::openingStory);
    leftBefore(interval);
    dog.checkAndSaveBonus();
    EXPECT_EQ(times.getLastBackgroundTimeForAutoDog(), now - interval);
    EXPECT_EQ(finds(), 0);
    EXPECT_EQ(announcements, 0);
}

TEST_F(DogAlone, LeavesNothingWhereThereIsNoRoom) {
    // One find is 3 things and only 4 fit, so the second find is cut to 1.
    makeEachFind(3, player.getRank());
    OtherParameter::getInstance()->setAutoBonusMaxSaveNum(4);
    dog.setBonusFull();
    EXPECT_EQ(finds(), 4);
    int lying = 0;
    for (const HomeItemId& item : dog.getHomeItems()) lying += item.num;
    EXPECT_EQ(lying, 4);
}

TEST_F(DogAlone, AFailureIsMadeUpForAtTheNextReturn) {
    leftBefore(interval * 3LL);
    // Whichever write fails, nothing may be found or announced and the time must stay, so that all
    // three intervals are still due afterwards.
    failEachWrite([&] { dog.checkAndSaveBonus(); },
                  [&] {
                      return finds() == 0 && announcements == 0 &&
                             times.getLastBackgroundTimeForAutoDog() == now - interval * 3;
                  });
    EXPECT_EQ(finds(), 3);
}

// Amounts outside 1 to 20 become 1, as 21 and -1 do. The id -3 becomes 501, while 0 and 9998 stay;
// 9999 and 10005 are both drawn anew as junk, which the prepared roll turns into 10001.
TEST(DogFind, IsWhatItsNumbersMean) {
    const TestSave save;
    // Junk item 1 has a weight of 30, so a roll of 31 gives junk item 2.
    const std::tuple<int, int, int, int> cases[] = {
        {501, 20, 501, 20}, {501, 21, 501, 1},  {0, 0, 0, 1},        {-3, 2, 501, 2},
        {7, -1, 7, 1},      {9998, 1, 9998, 1}, {9999, 3, 10001, 3}, {10005, 3, 10001, 3}};
    int sum = 0;
    for (const JunkItem* item : JunkItemManager::getInstance()->getAllResources()) sum += item->getFreq();
    for (const auto& [drawn, drawnNum, id, num] : cases) {
        rollNext(0, sum, 31);
        const HomeItemId found = dogFind({drawn, drawnNum, 1}, &JunkItemManager::getJunkItemRandomly);
        EXPECT_EQ(found.id, id);
        EXPECT_EQ(found.num, num);
    }
}

}  // namespace
}  // namespace dov
