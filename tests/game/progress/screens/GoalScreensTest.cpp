/*
 * Plays the goals from the home screen: the popup of the next goal, its unlock effect, the final
 * goal with its ending, and the ticket bonuses that come after it. Most tests load a prepared
 * player, change him by state lines and go home, where a reached goal opens its popup without a
 * tap. Confirming is often done by a double tap, which must count once. The gallery entries draw
 * the same popups from state lines applied just before.
 */
#include <set>

#include "game/core/OtherParameter.h"
#include "game/progress/FinalGoalManager.h"
#include "game/progress/UnlockManager.h"
#include "game/progress/screens/goals/DishRow.h"
#include "game/progress/screens/goals/FinalGoalFinishPopup.h"
#include "game/progress/screens/goals/FinalGoalPopup.h"
#include "game/progress/screens/goals/LevelStopForUpdatePopup.h"
#include "game/progress/screens/goals/LevelStopStatusPopup.h"
#include "game/progress/screens/goals/UnlockEffectLayer.h"
#include "game/progress/screens/goals/UnlockEventScene.h"
#include "game/progress/screens/goals/UnlockPopup.h"
#include "game/progress/screens/goals/UnlockStopForUpdatePopup.h"
#include "game/ui/effects/Smoke.h"
#include "tests/support/AtHome.h"
#include "tests/support/BadDisk.h"
#include "tests/support/Gallery.h"

namespace dov {
namespace {

constexpr const char* confirm = "目標達成する";
constexpr const char* takeTickets = "チケットを獲得";

class GoalScreens : public tests::AtHome {
  protected:
    /// Waits for the header's buttons, which appear after rank and currencies.
    void waitForHomeBar() {
        EXPECT_TRUE(until([&] { return sees("home_header_btn_goal.png"); }));
        wait(0.5);
    }
    // True means that a popup is there after the key, not that it is the same one. At a home
    // without popups the key opens the question whether to quit, which also gives true.
    bool staysOnBackKey() {
        back();
        wait(0.5);
        return hasPopup();
    }
    /// Taps a button whose payment can't be stored. Its popup must close and leave the home as it was.
    void expectNothingOnAFullDisk(const char* button) {
        {
            // The inner block ends the fault before the checks, so only the press meets the full
            // disk. The error is announced beforehand, as it is raised during the press.
            const BadDisk disk(BadDisk::full);
            expectError("disk is full");
            press(button);
        }
        EXPECT_FALSE(hasPopup());
        EXPECT_TRUE(all<FinalGoalFinishPopup>().empty());
        EXPECT_EQ(robot::scene(), "HomeScene");
    }
};

TEST_F(GoalScreens, TheHeaderOpensTheGoalThatIsNextAndItCanBeClosed) {
    // The three cases are the next ordinary goal, the final goal once the ordinary ones are done,
    // and the tickets once its reward is taken. A bonus comes at 5000 points, so 4999 leaves 1.
    const std::pair<Lines, const char*> cases[] = {
        {{}, "・罠ハントの開放！"},
        {{"value last_unlocked_id 10", "value world_mode_flag 1"}, "すべての項目を達成しよう"},
        {{"value did_unlock_final_goal_reward 1", "value exp_for_level_stop 4999"}, "あと 1"}};
    // The player is loaded once, so each case builds on the state left by the one before.
    preparedPlayer::load("early");
    for (const auto& [lines, text] : cases) {
        SCOPED_TRACE(text);
        goHome(lines);
        waitForHomeBar();
        press("home_header_btn_goal.png");
        EXPECT_TRUE(sees(text));
        EXPECT_FALSE(sees("home_goal_icon_clear.png"));
        // The back key closes a goal that isn't reached yet. It is then opened again to try the
        // close button too.
        EXPECT_FALSE(staysOnBackKey());
        press("home_header_btn_goal.png");
        press("とじる");
        EXPECT_FALSE(hasPopup());
    }
}

TEST_F(GoalScreens, ADoubleTapConfirmsOneOfTwoGoalsThatAreReached) {
    preparedPlayer::load("early");
    // This order reaches two goals at once, so the popup opens by itself and, unlike an unreached
    // one, ignores the back key.
    goHome({"order 5"});
    EXPECT_TRUE(sees("home_goal_icon_clear.png"));
    EXPECT_TRUE(staysOnBackKey());
    ASSERT_TRUE(robot::tapTwice(confirm));
    ASSERT_TRUE(reaches("UnlockEventScene", 5));
    // A second tap that counted would have confirmed the other goal too and given 4.
    EXPECT_EQ(player().getLastUnlockedId(), 3);
    EXPECT_TRUE(sees("illust_bg_talk_home_2.png"));
}

TEST_F(GoalScreens, TheEffectPutsSmokeWhereTheHomeChangesAndCountsAsSeenFromThen) {
    preparedPlayer::load("early");
    for (const size_t puffs : {8, 8, 4}) {  // four for the restaurant, four more for the traps and the exams
        // Each pass unlocks the next goal, and going home afterwards starts its effect.
        ASSERT_TRUE(UnlockManager::unlockFeatures());
        goHome();
        EXPECT_TRUE(UnlockManager::shouldShowUnlockEffect());
        // The puffs are counted at the very moment the effect starts to count as seen. The layer
        // itself lives on a little longer and must then remove itself.
        ASSERT_TRUE(until([] { return !UnlockManager::shouldShowUnlockEffect(); }, 1));
        EXPECT_EQ(all<Smoke>().size(), puffs);
        EXPECT_TRUE(until([] { return all<UnlockEffectLayer>().empty(); }, 2.5));
    }
}

TEST_F(GoalScreens, TheFinalGoalChecksWhatIsDoneAndWaitsForTheRest) {
    preparedPlayer::load("complete");
    // One task is left open, so the popup must show its checks but offer no confirmation.
    given({"value did_clear_extra_order 0"});
    show(FinalGoalPopup::create());
    wait(0.5);

    // Pictures are compared by the end of their path, so the folder they are loaded from doesn't
    // matter.
    EXPECT_EQ(std::ranges::count_if(all<Sprite>(),
                                    [](Sprite* s) { return s->shownPicture().ends_with("last_check.png"); }),
              4);
    EXPECT_FALSE(sees(confirm));
}

TEST_F(GoalScreens, TheEndingCannotBeSkippedAndLeadsToAHomeThatCountsForTickets) {
    preparedPlayer::load("complete");
    goHome();
    EXPECT_TRUE(staysOnBackKey());
    ASSERT_TRUE(robot::tapTwice(confirm));
    // A second ending would mean that the second tap had confirmed again.
    ASSERT_EQ(all<FinalGoalFinishPopup>().size(), 1U);
    // Neither the back key nor a tap may cut the ending short, so the dishes must still appear
    // after both.
    back();
    tap(Vec2{426, 84});
    ASSERT_TRUE(until([&] { return sees("illust_food_s_1001.png"); }));
    ASSERT_TRUE(until([&] { return sees("home_goal_clear_subtitle_label.png"); }, 3));
    EXPECT_TRUE(sees("illust_food_s_1100.png"));
    // The button has to come later than the title, so that a hasty tap can't end the scene early.
    EXPECT_FALSE(sees("OK"));
    ASSERT_TRUE(until([&] { return sees("OK"); }, 3));
    wait(0.5);
    EXPECT_FALSE(FinalGoalManager::didUnlockReward()) << "if the game ends here, the ending must come again";
    ASSERT_TRUE(robot::tapTwice("OK"));
    EXPECT_TRUE(FinalGoalManager::didUnlockReward());
    wait(1.5);
    waitForHomeBar();
    EXPECT_TRUE(sees("チケットボーナスまで"));
    EXPECT_FALSE(hasPopup());
    EXPECT_TRUE(staysOnBackKey()) << "the home asks whether to quit";
}

TEST_F(GoalScreens, ARowShowsAllItsDishesInEitherDirectionHoweverFewTheyAre) {
    // Two dishes are too few to fill the screen, so the row must repeat them. The sign of the
    // speed is the direction.
    for (const auto& [count, speed] : {std::pair{2, -1500.f}, {40, -1500.f}, {40, 1500.f}}) {
        std::vector<int> ids;
        for (int i = 0; i < count; ++i) ids.push_back(1001 + i);
        const ref<DishRow> row = show(DishRow::create(ids, speed));
        std::set<std::string> seen;
        for (int i = 0; i < 500; ++i) {
            frame();
            int onScreen = 0;
            for (const ref<Node>& dish : row->children()) {
                // Dishes outside the width of 852 are waiting or have passed, and would hide a gap
                // if they were counted.
                if (dish->position().x < 0 || dish->position().x > 852) continue;
                seen.insert(dish->shownPicture());
                ++onScreen;
            }
            ASSERT_GE(onScreen, 6) << "the row of dishes has a gap";
        }
        // The set drops repeated pictures, so a dish that returns counts once and one that never
        // appears is missed.
        EXPECT_EQ(std::ssize(seen), count);
        row->removeFromParent();
    }
}

TEST_F(GoalScreens, BonusesThatHavePiledUpAreTakenOneByOne) {
    preparedPlayer::load("late");
    // 12000 points hold two bonuses of 5000 and leave 2000, so 3000 are missing to the next one.
    // Tickets start at 0, so the total after each round is the number of bonuses times the size of
    // one.
    goHome({"rank 50", "value did_unlock_final_goal_reward 1", "value exp_for_level_stop 12000",
            "value ticket 0"});
    for (const int taken : {1, 2}) {
        EXPECT_TRUE(staysOnBackKey());
        ASSERT_TRUE(robot::tapTwice(takeTickets));
        wait(0.5);
        EXPECT_TRUE(sees("チケット5枚ゲット"));
        EXPECT_EQ(player().getTicket(), taken * OtherParameter::getInstance()->getStopLevelBonusTicket());
        // Closes the message about the tickets, after which the next bonus may open.
        back();
        wait(0.5);
    }
    EXPECT_TRUE(sees("あと 3000"));
    EXPECT_FALSE(staysOnBackKey());
    waitForHomeBar();
    EXPECT_TRUE(sees("3000"));
    press("home_header_btn_expand.png");
    EXPECT_TRUE(sees("あと3000"));
}

TEST_F(GoalScreens, WhatCannotBeStoredLocksNoScreen) {
    preparedPlayer::load("complete");
    goHome({"value last_unlocked_id 9"});
    expectNothingOnAFullDisk(confirm);
    goHome({"value last_unlocked_id 10"});
    // The last goal is confirmed while the disk still works, because the write under test is the
    // one behind the ending's OK.
    press(confirm);
    await("OK", 15);
    expectNothingOnAFullDisk("OK");
    EXPECT_FALSE(FinalGoalManager::didUnlockReward());
    goHome({"value did_unlock_final_goal_reward 1", "value exp_for_level_stop 5000"});
    expectNothingOnAFullDisk(takeTickets);
}

template <class Screen>
gallery::Maker after(std::vector<const char*> lines) {
    // The lines are captured by value because the maker runs after this function has returned. The
    // state is applied at that time, so the entries don't disturb each other while they are
    // registered.
    return [lines] {
        for (const char* const line : lines) preparedPlayer::apply(line);
        return Screen::create();
    };
}

GALLERY("goal_reached", after<UnlockPopup>({"value last_unlocked_id 5", "order 9"}))
GALLERY("goal_long_feature", after<UnlockPopup>({"value last_unlocked_id 6"}))
GALLERY("goal_last", after<UnlockPopup>({"value last_unlocked_id 9"}))
GALLERY("goal_final", after<FinalGoalPopup>({"big 1..14,21..26", "value did_clear_extra_order 1"}))
GALLERY("goal_tickets", after<LevelStopStatusPopup>({"value exp_for_level_stop 3000"}))
GALLERY("goal_no_more_ranks", after<LevelStopForUpdatePopup>({}))
GALLERY("goal_no_more_goals", after<UnlockStopForUpdatePopup>({}))
GALLERY("goal_talk", [] { return Scene::with<UnlockEventScene>(10); })
GALLERY("goal_ending", after<FinalGoalFinishPopup>({}), 15)

}  // namespace
}  // namespace dov
