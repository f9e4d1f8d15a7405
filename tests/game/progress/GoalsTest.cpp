/*
 * Walks the player through the goals, from the first open one to the final collection goal, and
 * checks what each step unlocks. UnlockManager compares the player's main mission with the next
 * goal, and unlockFeatures() then moves the last unlocked id on by one goal. Once there are no
 * goals left, experience fills a bonus that pays tickets, and FinalGoalManager asks for complete
 * collections. Steps that change several things at once are run with failing writes, to show that
 * they happen as a whole or not at all.
 */
#include <gtest/gtest.h>

#include "engine/io/Settings.h"
#include "game/core/CostumeManager.h"
#include "game/core/FoodManager.h"
#include "game/core/OtherParameter.h"
#include "game/core/UserData.h"
#include "game/hunt/HuntRecord.h"
#include "game/hunt/HuntTargetManager.h"
#include "game/mission/MissionManager.h"
#include "game/progress/FinalGoalManager.h"
#include "game/progress/LevelStopBonusManager.h"
#include "game/progress/NoteManager.h"
#include "game/progress/TutorialManager.h"
#include "game/progress/UnlockManager.h"
#include "game/restaurant/CookingItemManager.h"
#include "game/trap/TrapManager.h"
#include "tests/support/TestSave.h"

namespace dov {
namespace {

struct Goals : testing::Test {
    // Has to come before the members below, which read the player and the game's tables while they
    // are initialised.
    TestSave save;
    UserData& player = *UserData::getInstance();
    const int lastGoal = UnlockManager::getAllResources().back().id;
    const int needExp = OtherParameter::getInstance()->getStopLevelBonusNeedExp();
};

TEST_F(Goals, AreConfirmedOneAfterTheOther) {
    for (const auto& goal : UnlockManager::getAllResources()) {
        // A new save may already be past some goals; those cannot be reached again.
        if (goal.id <= player.getLastUnlockedId()) continue;
        // A goal is reached once the player's mission is past the one it needs: at needMissionId
        // the order is still open, at needMissionId + 1 it is served.
        player.setMainMissionId(goal.needMissionId);
        EXPECT_FALSE(UnlockManager::isReached()) << "the order is still to be served";
        EXPECT_EQ(UnlockManager::getCurrentMissionName(),
                  MissionManager::getMainMission(goal.needMissionId)->getName());
        EXPECT_EQ(UnlockManager::getCurrentTargetName(),
                  HuntTargetManager::getInstance()->getHuntTarget(goal.huntTargetId)->getName());
        player.setMainMissionId(goal.needMissionId + 1);
        EXPECT_TRUE(UnlockManager::isReached());
        EXPECT_FALSE(UnlockManager::getIsAllUnlocked());

        for (const int feature : goal.unlockFeatureIds)
            EXPECT_FALSE(UnlockManager::isFeatureUnlocked(UnlockManager::UnlockFeatureList(feature)))
                << feature;
        EXPECT_EQ(UnlockManager::getUnlockFeatures().size(), goal.unlockFeatureIds.size());
        // Set anew in each round, so that a catch brought by the traps' own goal does not show up
        // in the rounds after it.
        TrapManager::getInstance()->installTrap(1);
        EXPECT_TRUE(UnlockManager::unlockFeatures());
        EXPECT_EQ(player.getLastUnlockedId(), goal.id);
        const bool bringsTraps = goal.id == UnlockManager::getFeatureUnlockLevel(UnlockManager::FeatureTrap);
        EXPECT_EQ(TrapManager::checkTrapResult(), bringsTraps) << "the first trap must already hold a catch";
        for (const int feature : goal.unlockFeatureIds)
            EXPECT_TRUE(UnlockManager::isFeatureUnlocked(UnlockManager::UnlockFeatureList(feature)))
                << feature;
    }
    EXPECT_TRUE(UnlockManager::getIsAllUnlocked());
    // With nothing left to unlock, the call reports false and must not move the id past the last
    // goal.
    EXPECT_FALSE(UnlockManager::unlockFeatures());
    EXPECT_EQ(player.getLastUnlockedId(), lastGoal);
    for (const int exp : {needExp - 1, needExp}) {
        player.setExpForLevelStop(exp);
        EXPECT_EQ(UnlockManager::isReached(), exp == needExp)
            << "after the last goal, experience counts for tickets";
    }
}

TEST_F(Goals, ExplainWhatTheyOpen) {
    const std::pair<int, int> cases[] = {
        {UnlockManager::FeatureCookingStuff, TutorialManager::cookwareLevels},
        {UnlockManager::FeatureTrapPowerUp, TutorialManager::trapLevels},
        {UnlockManager::FeatureHuntItemPowerUp, TutorialManager::huntItemLevels},
    };
    for (const auto& [feature, lesson] : cases) {
        const int goal = UnlockManager::getFeatureUnlockLevel(feature);
        ASSERT_GT(goal, 1);
        // Two goals back, so the first round unlocks the goal before the feature and the second
        // the feature itself. For a feature of goal 5 the id goes from 3 to 4, where the lesson is
        // not due, and then to 5, where it is. The check above keeps the start from being
        // negative.
        player.setLastUnlockedId(goal - 2);
        UnlockManager::finishUnlockEffect();
        for (const bool isExplained : {false, true}) {
            EXPECT_TRUE(UnlockManager::unlockFeatures());
            settings().load();  // drops unsaved settings, as a kill does
            EXPECT_EQ(TutorialManager::shouldShowUnlockTutorial(lesson, false), isExplained) << lesson;
            EXPECT_TRUE(UnlockManager::shouldShowUnlockEffect());
        }
        // Forgets the lesson and the effect, so the next feature starts without marks.
        settings().removeAll();
    }
    EXPECT_EQ(UnlockManager::getFeatureUnlockLevel(4), 0) << "open from the start";

    const int beforeTraps = UnlockManager::getFeatureUnlockLevel(UnlockManager::FeatureTrap) - 1;
    player.setLastUnlockedId(beforeTraps);
    TrapManager::getInstance();  // sets a trap whose catch is hours away
    // The id, the finished trap and the mark for the effect belong together. If the id were saved
    // without the catch, the player would have traps but still wait hours for the first one.
    failEachWrite([] { UnlockManager::unlockFeatures(); },
                  [&] {
                      return player.getLastUnlockedId() == beforeTraps && !TrapManager::checkTrapResult() &&
                             !UnlockManager::shouldShowUnlockEffect();
                  });
    EXPECT_TRUE(TrapManager::checkTrapResult());
}

TEST_F(Goals, ExperienceBeyondTheLastRankBringsTickets) {
    const int tickets = OtherParameter::getInstance()->getStopLevelBonusTicket();
    // Enough for two and a half bonuses. If needExp were 100, these would be 250 points: the first
    // bonus leaves 150, the second 50.
    player.setExpForLevelStop(needExp * 5 / 2);
    player.setHuntPoint(1);
    failEachWrite([] { LevelStopBonusManager::getBonus(); },
                  [&] { return player.getTicket() == 0 && player.getHuntPoint() == 1; });
    EXPECT_EQ(player.getHuntPoint(), 3);
    // The first bonus was already paid above, hence 150 per cent and nothing left to earn. The
    // getBonus() at the end of that round pays the second. At 50 per cent it refuses, so the last
    // row repeats the one before.
    const std::tuple<int, float, int> cases[] = {
        {1, 150.f, 0}, {2, 50.f, needExp / 2}, {2, 50.f, needExp / 2}};
    for (const auto& [paid, per, left] : cases) {
        EXPECT_EQ(player.getTicket(), paid * tickets);
        EXPECT_EQ(LevelStopBonusManager::getPer(), per);
        EXPECT_EQ(LevelStopBonusManager::getLeftNum(), left);
        EXPECT_EQ(LevelStopBonusManager::getBonus(), per >= 100);
    }
}

TEST_F(Goals, TheLastOneIsToHaveEverything) {
    player.setLastUnlockedId(lastGoal);
    const auto isDone = [](int target) { return FinalGoalManager::didFinish(target); };
    const auto& dishes = FoodManager::getInstance()->getAllDishes();
    // The check comes before each dish, so a single missing one keeps the goal open. The cooking
    // items and the targets below are tested the same way.
    for (Foods* dish : dishes) {
        EXPECT_FALSE(isDone(FinalGoalManager::TargetAllDishes));
        dish->updateNum(1);
        // The goal is to have had every dish, so this call must not take the dish away from it
        // again.
        dish->updateNum(0);
    }
    for (CookingItem* item : CookingItemManager::getInstance()->getCookingItems()) {
        EXPECT_FALSE(isDone(FinalGoalManager::TargetAllCookingItems));
        // Runs until levelup() refuses, because an item counts for the goal at its highest level,
        // not when it is merely owned.
        while (item->levelup()) {
        }
    }
    for (const HuntTarget* target : HuntTargetManager::getInstance()->getAllResources()) {
        EXPECT_FALSE(isDone(FinalGoalManager::TargetAllBigTargets));
        HuntRecord::saveBigTargetFlag(target->getId());
    }
    EXPECT_FALSE(isDone(FinalGoalManager::TargetAllCostumes));
    for (Costume* costume : CostumeManager::getInstance()->getAllResources()) costume->buy();
    EXPECT_FALSE(isDone(FinalGoalManager::TargetAllExtraOrders));
    EXPECT_FALSE(FinalGoalManager::didFinishAllTarget());
    player.setDidClearAllExtraOrder(1);
    EXPECT_TRUE(FinalGoalManager::didFinishAllTarget());
    // Even with everything done, a number that belongs to no target must read as not finished.
    EXPECT_FALSE(isDone(5));

    // The reward and the mark for new sounds must appear together, or the player would not be told
    // of the sound.
    failEachWrite(
        [] { FinalGoalManager::unlockReward(); },
        [] { return !FinalGoalManager::didUnlockReward() && !NoteManager::hasNewItem(NoteTypeSound); });
    EXPECT_TRUE(FinalGoalManager::didUnlockReward());
    EXPECT_TRUE(NoteManager::hasNewItem(NoteTypeSound));
}

}  // namespace
}  // namespace dov
