/*
 * Follows the tutorial's status number from step to step and checks the repairs made to saves that
 * stopped halfway. finishTutorial() stores the step, and shouldShowTutorial() then offers the one
 * after it. Lessons for unlocked features are kept apart from that number, each with its own mark.
 * The validate methods look at the player's other data, such as dishes cooked, meat and orders
 * served, and move a status or a value forward where the player could not go on.
 */
#include "game/progress/AchievementManager.h"
#include "game/progress/TutorialManager.h"

#include "engine/java/Java.h"
#include "game/core/FoodManager.h"
#include "game/core/TimeData.h"
#include "game/core/UserData.h"
#include "tests/support/GameTest.h"
#include "tests/support/TestSave.h"

namespace dov {
namespace {

struct Tutorial : GameTest {
    UserData& player = *UserData::getInstance();
};

TEST_F(Tutorial, GoesStepByStep) {
    EXPECT_TRUE(TutorialManager::isFirstTutorial());
    // Jumps straight to step 4. Just the following step may be offered then, neither the finished
    // one nor one further ahead.
    TutorialManager::finishTutorial(4);
    EXPECT_TRUE(TutorialManager::shouldShowTutorial(5));
    EXPECT_FALSE(TutorialManager::shouldShowTutorial(4));
    EXPECT_FALSE(TutorialManager::shouldShowTutorial(6));

    player.setHuntPoint(1);
    java::forget();
    // Step 11 also refills the hunt points from 1 to 3, sets the time of the next vegetable bonus
    // and reports to the phone. While a write fails none of this may show, and the report must
    // wait as well, because a call to the phone cannot be rolled back.
    failEachWrite([] { TutorialManager::finishTutorial(11); },
                  [&] {
                      return TutorialManager::getCurrentTutorialStatus() == 4 && player.getHuntPoint() == 1 &&
                             !TimeData::getInstance()->getNextVegeBonusTime() && java::asked().empty();
                  });
    // Step 11 is not yet the end; step 12 is.
    EXPECT_FALSE(TutorialManager::didFinishTutorial());
    EXPECT_EQ(player.getHuntPoint(), 3);
    EXPECT_EQ(java::asked().size(), 2u);
    EXPECT_NE(java::asked().back().find("\"clear_tutorial\", \"tutorial_11\", \"tutorial_11\", 1"),
              std::string::npos)
        << java::asked().back();
    TutorialManager::finishTutorial(12);
    EXPECT_TRUE(TutorialManager::didFinishTutorial());
}

TEST_F(Tutorial, ExplainsEachThingOnce) {
    // The second argument is the answer for a lesson without a stored mark, so the two lessons
    // start out differently. Once a mark is set it wins, as the reversed answers below show.
    EXPECT_TRUE(TutorialManager::shouldShowUnlockTutorial(TutorialManager::traps, true));
    EXPECT_FALSE(TutorialManager::shouldShowUnlockTutorial(TutorialManager::trapLevels, false));
    TutorialManager::setUnlockTutorial(TutorialManager::traps, false);
    TutorialManager::setUnlockTutorial(TutorialManager::trapLevels, true);
    EXPECT_FALSE(TutorialManager::shouldShowUnlockTutorial(TutorialManager::traps, true));
    EXPECT_TRUE(TutorialManager::shouldShowUnlockTutorial(TutorialManager::trapLevels, false));
}

TEST_F(Tutorial, NobodyIsStuckBeforeTheFirstDish) {
    // One hunt point is given when there is neither meat nor a point left, but not at status 6. A
    // player with meat can cook, and one with 2 points can hunt, so those rows stay as they are.
    const std::tuple<int, int, int, int> cases[] = {// status, meat, hunt points before and after
                                                    {3, 0, 0, 1},
                                                    {5, 0, 0, 1},
                                                    {6, 0, 0, 0},
                                                    {3, 1, 0, 0},
                                                    {3, 0, 2, 2}};
    for (const auto& [status, meat, before, after] : cases) {
        player.setTutorialStatus(status);
        player.setHuntPoint(before);
        FoodManager::getInstance()->getFood(1)->updateNum(meat);
        TutorialManager::validateHuntPoint();
        EXPECT_EQ(player.getHuntPoint(), after) << status << ", " << meat << ", " << before;
    }
}

TEST_F(Tutorial, ASaveThatLostAStepGoesOnAtTheNextStart) {
    struct Case {
        int status, dishes, order, after;
    };
    // Without a dish the status stays, even if the order is already 2. With one dish, 2 and 6 both
    // go to 7; with the first order served as well, 8 goes to 10. A status that is further on,
    // such as 14, is not set back.
    for (const auto& [status, dishes, order, after] : std::initializer_list<Case>{
             {0, 0, 2, 0}, {6, 0, 1, 6}, {6, 1, 1, 7}, {2, 1, 1, 7}, {8, 1, 2, 10}, {14, 1, 2, 14}}) {
        AchievementData& cooked = *AchievementManager::getInstance()->getAchievementData("cooking_count");
        // Adds the difference, so that the achievement's count of cooked dishes ends up at exactly
        // the wanted number.
        cooked.increaseCount(dishes - cooked.getCurrentCount());
        player.setTutorialStatus(status);
        player.setMainMissionId(order);
        TutorialManager::validateTutorialFinish();
        EXPECT_EQ(player.getTutorialStatus(), after) << status << ", " << dishes << ", " << order;
    }
}

TEST_F(Tutorial, TheFirstGoalIsReachedWithItsExplanation) {
    for (const auto& [status, before, after] :
         {std::tuple(11, 1, 1), std::tuple(12, 1, 2), std::tuple(14, 7, 7)}) {
        player.setTutorialStatus(status);
        player.setLastUnlockedId(before);
        TutorialManager::validateTutorialFinish();
        EXPECT_EQ(player.getLastUnlockedId(), after);
    }
}

}  // namespace
}  // namespace dov
