/*
 * Checks how a hunt's outcome is chosen and how its reward is paid. Outcomes are drawn by weight,
 * but the tutorial, a long wait for the visitor and two hunts without meat can each override the
 * dice. Rewards go through HuntEventManager into the stock, the recipes and the hunt record, and
 * the tests read them back from there. Where a reward is written, failEachWrite lets the writes
 * fail and demands the old state after each failure, so that a reward is given whole or not at
 * all. The dice are fixed with rollNext just before the draw they are meant for.
 */
#include <gtest/gtest.h>

#include "game/core/CostumeManager.h"
#include "game/core/FoodManager.h"
#include "game/core/UserData.h"
#include "game/hunt/HuntEventManager.h"
#include "game/hunt/HuntItemManager.h"
#include "game/hunt/HuntRecord.h"
#include "game/hunt/HuntTargetManager.h"
#include "game/hunt/MapManager.h"
#include "game/progress/TutorialManager.h"
#include "game/restaurant/RecipeManager.h"
#include "game/ui/BaseScene.h"
#include "tests/support/Dice.h"
#include "tests/support/GameTest.h"
#include "tests/support/TestSave.h"
#include "tests/support/ThePlayer.h"

namespace dov {
namespace {

using Hunt = HuntEventManager;

/// The first place has pheasants, carrots, leeks and potatoes. Its visitor brings recipe 3.
struct Hunts : GameTest {
    static constexpr int place = 1;
    static constexpr int visitorsRecipe = 3;

    Hunts() {
        // Past the scripted hunts, so the draws follow the weights unless a test sets an earlier
        // step.
        player.setTutorialStatus(TutorialManager::firstRareEvent);
        player.setLastUnlockedId(10);  // far enough for all costumes to work
    }
    // Buying is enough for a costume's bonus to count. Costumes bought earlier in a test stay
    // owned, so their bonuses add up.
    void wear(int costume) { CostumeManager::getInstance()->getCostume(costume)->buy(); }

    // Stands first because members are initialised in the order of their declaration: the managers
    // below are to be fetched when the test's save is already in place.
    TestSave save;
    UserData& player = *UserData::getInstance();
    Hunt& hunts = *Hunt::getInstance();
    HuntItem& tool = *hunts.getHuntTarget(place)->getHuntItem();
};

TEST_F(Hunts, EndByTheWeightsOfThePlace) {
    // Both ends of the ranges, as the weights add up: 48 for a hunt, 12 for a big one, 8 for the
    // visitor, then 11, 11 and 10 for the vegetables, 100 in all.
    const std::pair<int, Hunt::HuntEventType> cases[] = {
        {1, Hunt::hunting},     {48, Hunt::hunting},    {49, Hunt::bigHunting}, {60, Hunt::bigHunting},
        {61, Hunt::rareEvent},  {68, Hunt::rareEvent},  {69, Hunt::vegetable1}, {79, Hunt::vegetable1},
        {80, Hunt::vegetable2}, {90, Hunt::vegetable2}, {91, Hunt::vegetable3}, {100, Hunt::vegetable3}};
    for (const auto& [roll, type] : cases) {
        player.setHuntVegetableCount(1);
        // Each draw adds to the tool's count, and a high count would force the visitor, so it
        // starts from 0 every time.
        tool.changeHuntCount(0);
        rollNext(1, 100, roll);
        EXPECT_EQ(hunts.getHuntEventRandomly(place), type) << roll;
        // Meat sets the count of hunts without meat back to 0. The visitor raises it just as the
        // vegetables do, here from 1 to 2.
        EXPECT_EQ(player.getHuntVegetableCount(), type == Hunt::hunting || type == Hunt::bigHunting ? 0 : 2);
    }
    // The chance of meat is both kinds of hunt together: 48 + 12.
    EXPECT_EQ(hunts.getHuntEventPer(place), 60);

    // A better tool and a known recipe change the chances.
    tool.levelup();
    tool.levelup();
    RecipeManager::getInstance()->buyRecipe(visitorsRecipe);
    // The tool adds 5 to the plain hunt, whose range now ends at 53 instead of 48. The big one
    // keeps its 12, which makes 65.
    EXPECT_EQ(hunts.getHuntEventPer(place), 65);
    for (const auto& [roll, type] :
         {std::pair{53, Hunt::hunting}, {66, Hunt::rareEvent}, {70, Hunt::vegetable1}}) {
        player.setHuntVegetableCount(0);
        // The weights now add up to 101, so the range of the roll changes with them. Meat takes 65
        // of it and leaves 36 for the visitor and the farmer, who had 40 of 100 before.
        rollNext(1, 101, roll);
        EXPECT_EQ(hunts.getHuntEventRandomly(place), type) << roll;
    }
    for (const auto& [roll, type] : {std::pair{53, Hunt::hunting}, {54, Hunt::bigHunting}}) {
        // A pair hunt draws among the two kinds of meat alone, so the range ends at 65.
        rollNext(1, 65, roll);
        EXPECT_EQ(hunts.getHuntEventRandomlyForPairHunt(place), type);
    }
}

TEST_F(Hunts, BringMeatAfterTwoWithout) {
    player.setHuntVegetableCount(2);
    // A roll of 100 would bring vegetables by the weights, but the two hunts without meat decide
    // first.
    rollNext(1, 100, 100);
    EXPECT_EQ(hunts.getHuntEventRandomly(place), Hunt::hunting);
    EXPECT_EQ(player.getHuntVegetableCount(), 0);
}

TEST_F(Hunts, MeetTheVisitorAtTheEighteenthAtTheLatest) {
    // The next hunt is the 17th and still follows the dice; the one after it is the 18th.
    tool.changeHuntCount(16);
    rollNext(1, 100, 1);
    EXPECT_EQ(hunts.getHuntEventRandomly(place), Hunt::hunting);
    player.setHuntVegetableCount(2);
    // The visitor goes before the rule of meat after two without. He comes at the 19th hunt too,
    // because his recipe has not been taken yet, and the count without meat stays at 2.
    for (int i = 0; i < 2; ++i) EXPECT_EQ(hunts.getHuntEventRandomly(place), Hunt::rareEvent);
    EXPECT_EQ(player.getHuntVegetableCount(), 2);
    // Once the recipe is owned, the high count no longer forces him and meat is due again.
    RecipeManager::getInstance()->buyRecipe(visitorsRecipe);
    EXPECT_EQ(hunts.getHuntEventRandomly(place), Hunt::hunting);
}

TEST_F(Hunts, FollowTheTutorialFirst) {
    struct Case {
        int step;
        // The points left before the hunt. In the first free hunts, the last point brings the
        // visitor, while with 2 points the weights still decide.
        int huntPoints;
        Hunt::HuntEventType type;
        int stepAfter;
        // The tool's count after the draw. Hunts scripted by the tutorial leave it at 0.
        int counted;
    };
    const Case cases[] = {
        {TutorialManager::openingStory, 3, Hunt::hunting, TutorialManager::openingStory, 0},
        {TutorialManager::restaurantGoal, 1, Hunt::hunting, TutorialManager::firstFreeHunt, 0},
        {TutorialManager::firstFreeHunt, 2, Hunt::vegetable3, TutorialManager::firstFreeHunt, 1},
        {TutorialManager::firstFreeHunt, 1, Hunt::rareEvent, TutorialManager::firstRareEvent, 0}};
    for (const Case& c : cases) {
        player.setTutorialStatus(c.step);
        player.setHuntPoint(c.huntPoints);
        tool.changeHuntCount(0);
        // By the weights, 100 means the third vegetable, so any other outcome shows that the
        // tutorial has overridden the dice.
        rollNext(1, 100, 100);
        EXPECT_EQ(hunts.getHuntEventRandomly(place), c.type) << c.step;
        EXPECT_EQ(player.getTutorialStatus(), c.stepAfter);
        EXPECT_EQ(tool.getHuntCount(), c.counted);
    }
}

TEST_F(Hunts, TakeAHuntPoint) {
    MapManager::resetMapPage();
    player.setHuntPoint(1);
    player.setCurrentHomeId(0);
    tool.changeHuntCount(5);
    std::optional<Hunt::HuntEventType> type;
    // A hunt spends the point, counts for the tool, and moves the home and the map page. After a
    // failed write none of these may have changed, in memory either, or the player would lose a
    // point without a hunt.
    failEachWrite([&] { type = hunts.goHunt(place); },
                  [&] {
                      return !type && player.getHuntPoint() == 1 && tool.getHuntCount() == 5 &&
                             player.getCurrentHomeId() == 0 &&
                             MapManager::getCurrentMapPage() == MapManager::noPage;
                  });
    EXPECT_TRUE(type);
    EXPECT_EQ(player.getHuntPoint(), 0);
    EXPECT_EQ(player.getCurrentHomeId(), place);
    EXPECT_EQ(MapManager::getCurrentMapPage(), 1);
    // Without a point there is no hunt, and the tool's count stays at the 6 that the first one
    // left.
    EXPECT_FALSE(hunts.goHunt(place));
    EXPECT_EQ(tool.getHuntCount(), 6);
}

TEST_F(Hunts, PayMeat) {
    constexpr int quickCostume = 5;
    constexpr int slowCostume = 7;
    tool.levelup();
    tool.levelup();  // this level adds one piece
    struct Case {
        Hunt::HuntEventType type;
        bool didWinChase;
        Hunt::HuntMemberType member;
        int pieces;
    };
    // A pheasant gives 4 pieces of meat, a big one 5 more.
    const std::pair<int, std::vector<Case>> cases[] = {
        {0,
         {{Hunt::hunting, false, Hunt::solo, 5},
          {Hunt::hunting, true, Hunt::solo, 9},
          {Hunt::bigHunting, false, Hunt::solo, 10},
          {Hunt::bigHunting, true, Hunt::solo, 14},
          {Hunt::hunting, false, Hunt::pairHost, 9},
          {Hunt::hunting, true, Hunt::pairGuest, 14}}},
        {slowCostume, {{Hunt::hunting, false, Hunt::solo, 5}, {Hunt::hunting, true, Hunt::solo, 13}}},
        {quickCostume, {{Hunt::hunting, false, Hunt::solo, 13}, {Hunt::hunting, true, Hunt::solo, 13}}}};
    for (const auto& [costume, hunted] : cases) {
        if (costume != 0) wear(costume);
        for (const Case& c : hunted) {
            const int before = stockOf(1);
            const auto reward = hunts.getRewardHunting(place, c.type, c.didWinChase, c.member);
            EXPECT_EQ(reward->getAllNum(), c.pieces) << costume;
            EXPECT_EQ(stockOf(1), before + c.pieces);
        }
    }
}

TEST_F(Hunts, TheFirstCatchBringsARecipe) {
    constexpr int pheasant = 1;
    const int recipe = hunts.getHuntTarget(place)->getRewardRecipeId();
    RecipeManager& recipes = *RecipeManager::getInstance();
    ref<HuntRewardData> reward;
    // Meat, recipe and record are written together. A failure between them must leave no trace of
    // the catch.
    failEachWrite([&] { reward = hunts.getRewardHunting(place, Hunt::bigHunting, true); },
                  [&] {
                      return !reward && stockOf(1) == 0 && !recipes.hasRecipe(recipe) &&
                             HuntRecord::getHuntRecordCount(pheasant) == 0;
                  });
    EXPECT_EQ(reward->getRewardRecipeId(), recipe);
    EXPECT_TRUE(recipes.hasRecipe(recipe));
    EXPECT_TRUE(reward->getIsBigHunt());
    // A big pheasant weighs from 180 to 260, an ordinary one at most 140, so the weight must be
    // drawn to suit the kind of catch.
    EXPECT_GE(reward->getWeight(), 180);
    EXPECT_LE(reward->getWeight(), 260);
    EXPECT_EQ(HuntRecord::getMaxWeight(pheasant), reward->getWeight());
    EXPECT_TRUE(HuntRecord::didGetBigTarget(pheasant));

    // The second catch still counts in the record but brings no recipe.
    reward = hunts.getRewardHunting(place, Hunt::hunting, false);
    EXPECT_EQ(reward->getRewardRecipeId(), 0);
    EXPECT_LE(reward->getWeight(), 140);
    EXPECT_EQ(HuntRecord::getHuntRecordCount(pheasant), 2);
}

TEST_F(Hunts, TheFarmerGivesMoreToSomeCostumes) {
    const VegetableEvent& leeks = *hunts.getVegetableEvent(place, Hunt::vegetable2);
    // Together, the costumes add 10, 30 and 50 per cent, rounded up.
    for (const auto& [costume, bonus] : {std::pair{0, 0}, {4, 1}, {6, 2}, {10, 3}}) {
        if (costume != 0) wear(costume);
        const int before = stockOf(502);
        ref<HuntRewardData> reward;
        failEachWrite([&] { reward = hunts.getRewardVegetable(leeks); },
                      [&] { return !reward && stockOf(502) == before; });
        EXPECT_EQ(reward->getCostumeBonusForVege(), bonus);
        EXPECT_EQ(stockOf(502), before + 5 + bonus);
    }
    // A type that is not a vegetable has no such event; the answer is null, so callers have to
    // check it.
    EXPECT_EQ(hunts.getVegetableEvent(place, Hunt::bigHunting), nullptr);
}

TEST_F(Hunts, TheFarmerHasARedcowTheSecondTime) {
    // Count before, redcows owned, whether it shows, count after. With 99 redcows the visit is not
    // even counted; with 98 the first visit counts but shows none; the second shows one without a
    // roll.
    const std::tuple<int, int, bool, int> cases[] = {{0, 99, false, 0}, {0, 98, false, 1}, {1, 0, true, 2}};
    for (const auto& [count, redcows, shows, countAfter] : cases) {
        player.setHuntVegetableCountForRedcow(count);
        player.setRedcow(redcows);
        EXPECT_EQ(hunts.checkCanShowRedcowEvent(place), shows);
        EXPECT_EQ(player.getHuntVegetableCountForRedcow(), countAfter);
    }
    // The count is now past the second visit, so a roll from 0 to 100 decides: up to 14 it shows,
    // from 15 it does not.
    for (const auto& [roll, shows] : {std::pair{14, true}, {15, false}}) {
        rollNext(0, 100, roll);
        EXPECT_EQ(hunts.checkCanShowRedcowEvent(place), shows);
    }

    player.setHuntVegetableCountForRedcow(1);
    player.setRedcow(0);
    bool isGiven = false;
    failEachWrite([&] { isGiven = hunts.getRewardRedcow(place); },
                  [&] { return !isGiven && player.getHuntVegetableCountForRedcow() == 1; });
    EXPECT_TRUE(isGiven);
    EXPECT_EQ(player.getRedcow(), 1);
}

TEST_F(Hunts, TheVisitorGivesHisRecipeOnce) {
    // Kept for comparison, as the visitor speaks differently once his recipe is taken.
    const int firstTalk = hunts.getRareEventTextDataId(place);
    ref<HuntRewardData> gift;
    failEachWrite([&] { gift = hunts.getRewardRareEvent(place); },
                  [&] { return !gift && !hunts.didGetRareEventItem(place); });
    EXPECT_EQ(gift->getItemId(), visitorsRecipe);
    EXPECT_EQ(gift->getName(), hunts.getRareEventRecipe(place)->getName());
    EXPECT_TRUE(hunts.didGetRareEventItem(place));
    EXPECT_NE(hunts.getRareEventTextDataId(place), firstTalk);

    gift = hunts.getRewardRareEvent(place);
    // Later gifts are food, so the item id, which was a recipe's before, is now a food's: 8
    // carrots.
    EXPECT_EQ(gift->getItemId(), 501);
    EXPECT_EQ(stockOf(501), 8);
}

TEST_F(Hunts, WhatLayOnTheWayIsToldAtTheEnd) {
    int wentOn = 0;
    const auto goOn = [&] { ++wentOn; };
    // Nothing was picked up, so there is no alert and the game goes on at once.
    hunts.setAndAcquirePickedItemData(0, 501, 0);
    hunts.showPickedItemGetAlert(goOn);
    EXPECT_EQ(wentOn, 1);

    const int dia = player.getDiamond();
    // Three carrots and one diamond. They are paid here, before the alert that tells of them, and
    // have to arrive together.
    failEachWrite([&] { hunts.setAndAcquirePickedItemData(3, 501, 1); },
                  [&] { return stockOf(501) == 0 && player.getDiamond() == dia; });
    EXPECT_EQ(stockOf(501), 3);
    EXPECT_EQ(player.getDiamond(), dia + 1);
    show(Scene::with<BaseScene>());
    hunts.showPickedItemGetAlert(goOn);
    EXPECT_TRUE(sees("ハントの途中で\nにんじん3個\nダイヤ1個\nをゲットした！"));
    // The callback has to wait for OK, however long the alert stays open.
    wait(1);
    EXPECT_EQ(wentOn, 1);
    tap("OK");
    EXPECT_TRUE(until([&] { return wentOn == 2; }));
    hunts.showPickedItemGetAlert(goOn);
    EXPECT_EQ(wentOn, 3) << "the alert is shown only once";
}

TEST_F(Hunts, EveryPlaceHasAllItNeeds) {
    for (const MapData* data : MapManager::getInstance()->getAllResources()) {
        const int id = data->getId();
        // Stops the test on null, since the next lines call methods on the target.
        ASSERT_NE(hunts.getHuntTarget(id), nullptr) << id;
        EXPECT_EQ(hunts.getHuntTarget(id)->getHuntItem(), data->getNeedHuntItem()) << id;
        EXPECT_NE(hunts.getHuntTarget(id)->getRewardRecipe(), nullptr) << id;
        EXPECT_NE(hunts.getRareEventRecipe(id), nullptr) << id;
        EXPECT_NE(hunts.getHuntingEvent(id)->getFood(), nullptr) << id;
        EXPECT_NE(hunts.getRareEvent(id)->getFood(), nullptr) << id;
        for (const Foods* food : hunts.getVegetableEventFoods(id)) EXPECT_NE(food, nullptr) << id;
    }
}

}  // namespace
}  // namespace dov
