/*
 * Follows a dish from an empty stove to the player's stock, and checks what it takes, what it
 * brings and which events it sends. The fixture supplies ingredients and records the events as
 * short strings, so a test can compare their order. Time moves only by ticks and the dice are set
 * in advance, which keeps the results exact. Several tests make writes fail to show that stove,
 * stock and purse change together.
 */
#include <gtest/gtest.h>

#include "engine/java/Java.h"
#include "game/core/CostumeManager.h"
#include "game/core/FoodManager.h"
#include "game/core/TimeManager.h"
#include "game/core/UserData.h"
#include "game/progress/AchievementManager.h"
#include "game/restaurant/Events.h"
#include "game/restaurant/StoveManager.h"
#include "game/services/AdManager.h"
#include "game/services/LocalNotificationManager.h"
#include "tests/support/Dice.h"
#include "tests/support/TestSave.h"

namespace dov {
namespace {

struct Stoves : testing::Test {
    Stoves() {
        for (const Foods::Stuff& stuff : soup.getStuffs()) food(stuff.foodId).updateNum(50);
        // The texts are the event, the genre's number and the stove's id, so "cook11" is the first
        // boiling stove. Inside this class events also names the vector, but before :: only the
        // namespace is meant.
        told.on(events::cookFood, [this](Stove* s) { events.push_back("cook" + name(s)); });
        told.on(events::satisfyingCooking, [this](Stove* s) { events.push_back("double" + name(s)); });
        told.on(events::getCooking, [this](Stove* s) { events.push_back("get" + name(s)); });
        told.on(events::getNewFood, [this](auto& e) { events.push_back("new" + std::to_string(e.foodId)); });
    }
    static Foods& food(int id) { return *FoodManager::getInstance()->getFood(id); }
    static std::string name(Stove* stove) {
        return std::to_string(static_cast<int>(stove->getCookingGenre())) +
               std::to_string(stove->getStoveId());
    }
    static void wait(int seconds) {
        // Advances the game's clock without real waiting.
        for (int i = 0; i < seconds; ++i) TimeManager::getInstance()->tick();
    }
    int meat() { return food(soup.getStuffs()[0].foodId).getOwnNum(); }
    /// Cooks a soup that is not new to the player.
    void cookAgain() {
        // Sets the stock to exactly 5, so tests can expect 5 plus what is collected and the reward
        // for a first dish stays out.
        soup.updateNum(5);
        stove.startCooking(soup);
        stove.getCooking()->quickComplete();
        // Drops the event of the start, so that the list begins with the collecting.
        events.clear();
    }

    // Members are built in this order: the save has to exist before the managers are fetched, and
    // the stove is taken from the manager named above it.
    TestSave save;
    UserData& player = *UserData::getInstance();
    StoveManager& stoves = *StoveManager::getInstance();
    Foods& soup = food(1001);
    Stove& stove = *stoves.getStoves(CookingGenre::boil)[0];
    Listeners told;
    std::vector<std::string> events;
};

TEST_F(Stoves, AreBoughtOneAfterTheOther) {
    // The number shown includes the stove for sale, so 3 means two usable ones. Buying the last
    // one leaves 5 on show, with nothing more to buy and a price of 0.
    const std::pair<int, int> cases[] = {{3, 20}, {4, 40}, {5, 80}, {5, 0}};
    for (const auto& [shown, price] : cases) {
        const auto boiling = stoves.getStoves(CookingGenre::boil);
        ASSERT_EQ(boiling.size(), shown);
        EXPECT_EQ(boiling[0], &stove) << "pointers stay valid";
        EXPECT_EQ(stoves.getPriceForExpand(CookingGenre::boil), price);
        const bool isForSale = price > 0;
        EXPECT_EQ(boiling.back()->getIsForExpand(), isForSale);
        EXPECT_EQ(boiling.back()->canStartCooking(soup), !isForSale);
        EXPECT_EQ(stoves.getEmptyStove(CookingGenre::boil, shown) != nullptr, !isForSale);
        // The last but one is always a bought stove, whether or not the last is for sale.
        EXPECT_FALSE(boiling[shown - 2]->getIsForExpand());
        // The purchase also leads to the state that the next case expects.
        EXPECT_EQ(stoves.levelup(CookingGenre::boil), isForSale);
    }
    EXPECT_EQ(stoves.getStoves(CookingGenre::roast).size(), 3u) << "other genres have their own";
    EXPECT_EQ(stoves.getPriceForExpand(CookingGenre::roast), 20);
    EXPECT_FALSE(stoves.levelup(CookingGenre::all));
}

TEST_F(Stoves, CookWhileTheGameIsClosed) {
    const int before = meat();
    // A stove refuses dishes of another genre, and no ingredient may be lost by it.
    EXPECT_FALSE(stoves.getStoves(CookingGenre::roast)[0]->startCooking(soup));
    EXPECT_TRUE(stove.startCooking(soup));
    EXPECT_EQ(meat(), before - soup.getStuffs()[0].num);
    EXPECT_FALSE(stove.startCooking(soup)) << "the stove is in use";
    EXPECT_TRUE(stoves.isCookingByFoodId(1001));
    EXPECT_FALSE(soup.isNewForRecipe());
    const int64_t end = stove.getFinishCookingTime();
    EXPECT_EQ(end, TimeManager::getInstance()->getCurrentTime() + soup.getCookingTime());

    save.restart();
    // The manager is fetched again because the fixture's references date from before the restart.
    StoveManager& after = *StoveManager::getInstance();
    Stove* const next = after.getNextCompleteStove();
    ASSERT_EQ(next, after.getStoves(CookingGenre::boil)[0]);
    EXPECT_EQ(next->getFinishCookingTime(), end);
    EXPECT_EQ(next->getCooking()->getFoods().getId(), 1001);
    // Stops one second short, so the next two checks find the exact moment at which the dish is
    // done.
    wait(static_cast<int>(next->getCooking()->getLeftTime()) - 1);
    EXPECT_FALSE(next->finishedCooking());
    wait(1);
    EXPECT_TRUE(next->finishedCooking());
    // A finished dish is no longer awaited, so nothing is next.
    EXPECT_EQ(after.getNextCompleteStove(), nullptr);
}

TEST_F(Stoves, TheFirstDishOfAKindBringsCoins) {
    // The certain double dish that comes with order 4 would change both the stock and the events.
    player.setMainMissionId(9);
    const int coins = player.getCoin();
    stove.startCooking(soup);
    stove.getCooking()->quickComplete();
    EXPECT_TRUE(stove.cleanUp());
    // The second call finds an empty stove and must not hand out the dish again.
    EXPECT_FALSE(stove.cleanUp());
    EXPECT_EQ(soup.getOwnNum(), 1);
    EXPECT_EQ(player.getCoin(), coins + soup.getCoinFirst());
    EXPECT_EQ(events, (std::vector<std::string>{"cook11", "new1001", "get11"}));
    EXPECT_EQ(player.getSatisfyingCookingFirstFlag(), 0);

    cookAgain();
    stove.cleanUp();
    EXPECT_EQ(player.getCoin(), coins + soup.getCoinFirst()) << "the first dish is rewarded only once";
}

TEST_F(Stoves, ACollectedDishLeadsOnEvenIfATutorialStepWasNeverStored) {
    // Steps before 7 all jump to 7, while a later one stays as it is.
    for (const auto& [before, after] : {std::pair{2, 7}, {5, 7}, {6, 7}, {9, 9}}) {
        cookAgain();
        player.setTutorialStatus(before);
        stove.cleanUp();
        EXPECT_EQ(player.getTutorialStatus(), after) << before;
    }
}

TEST_F(Stoves, AViewsDishStaysTrueAfterARefusedPayment) {
    stove.startCooking(soup);
    const ref<Cooking> shown = stove.getCooking();
    // The refused transaction is rolled back. The dish held by the view must still be the stove's
    // own afterwards, so finishing one finishes the other.
    EXPECT_FALSE(transaction([] { return false; }));
    EXPECT_FALSE(shown->finishedCooking());
    EXPECT_FALSE(stove.finishedCooking());
    EXPECT_TRUE(shown->quickComplete());
    EXPECT_TRUE(stove.finishedCooking());

    // A double tap in a view calls this twice, yet one dish and one count are expected.
    shown->cleanUp();
    shown->cleanUp();
    EXPECT_TRUE(stove.getIsEmpty());
    EXPECT_EQ(soup.getOwnNum(), 1);
    EXPECT_EQ(AchievementManager::getInstance()->getAchievementData("cooking_count")->getCurrentCount(), 1);
}

TEST_F(Stoves, ADishMayBeEnoughForTwo) {
    struct Case {
        int order;
        int wasSurprised;
        int roll;
        int dishes;
    };
    // Before order 4 even the lowest roll gives one dish. At order 4 the first surprise is
    // certain, even with 1000. After that a roll below 20 is needed, so 19 doubles the dish and 20
    // doesn't.
    const Case cases[] = {{3, 0, 0, 1}, {4, 0, 1000, 2}, {4, 1, 19, 2}, {4, 1, 20, 1}};
    for (const auto& [order, wasSurprised, roll, dishes] : cases) {
        cookAgain();
        player.setMainMissionId(order);
        player.setSatisfyingCookingFirstFlag(wasSurprised);
        // Must be set before the collecting, which draws the number.
        rollNext(0, 1000, roll);
        stove.cleanUp();
        EXPECT_EQ(soup.getOwnNum(), 5 + dishes) << "order " << order << ", roll " << roll;
        EXPECT_EQ(events.front(), dishes == 2 ? "double11" : "get11");
        EXPECT_EQ(events.back(), "get11");
        EXPECT_EQ(player.getSatisfyingCookingFirstFlag(), order == 4);
    }
    player.setLastUnlockedId(99);
    for (Costume* costume : CostumeManager::getInstance()->getAllResources()) costume->buy();
    EXPECT_GT(CostumeManager::getInstance()->getCurrentBonusNum(CostumeManager::secondDish), 0);
    cookAgain();
    // The same roll gave one dish above. With the costumes' bonus it gives two, so 5 becomes 7.
    rollNext(0, 1000, 20);
    stove.cleanUp();
    EXPECT_EQ(soup.getOwnNum(), 7) << "costumes raise the chance";
}

TEST_F(Stoves, AFailureLeavesStoveAndPurseAsTheyWere) {
    player.setDiamond(30);
    const int before = meat();
    // Ingredients, stove and event go together: after a failed write nothing is taken and nobody
    // is told.
    failEachWrite([&] { stove.startCooking(soup); },
                  [&] { return stove.getIsEmpty() && meat() == before && events.empty(); });

    const auto finishForDia = [&] {
        transaction([&] { return player.useDiamond(10) && stove.getCooking()->quickComplete(); });
    };
    failEachWrite(finishForDia, [&] { return player.getDiamond() == 30 && !stove.finishedCooking(); });
    EXPECT_TRUE(stove.finishedCooking());
    // The dish is already finished, so quickComplete refuses and the transaction gives the 10
    // diamonds back. The purse stays at 20.
    finishForDia();
    EXPECT_EQ(player.getDiamond(), 20) << "a finished dish costs nothing more";

    events.clear();
    // The dish has to stay new as well, or the reward for the first one would be lost with the
    // failed attempt.
    failEachWrite([&] { stove.cleanUp(); },
                  [&] { return stove.finishedCooking() && soup.isNew() && events.empty(); });
    EXPECT_EQ(soup.getOwnNum(), 1);
}

TEST_F(Stoves, AreCountedByGenre) {
    Foods& grilled = food(1002);
    Stove& grill = *stoves.getStoves(CookingGenre::roast)[1];
    stove.startCooking(soup);
    grill.startCooking(grilled);
    EXPECT_EQ(stoves.getNextCompleteStove(), &stove);
    // Clears the recorded calls, so that the last one found below is the notification.
    java::forget();
    LocalNotificationManager::setCookingNotification();
    EXPECT_NE(java::asked().back().find(std::to_string(grilled.getCookingTime()) + ", 2)"), std::string::npos)
        << "the notification must be about the last dish: " << java::asked().back();
    grill.getCooking()->quickComplete();
    const std::pair<CookingGenre, int> cases[] = {
        {CookingGenre::boil, 0}, {CookingGenre::roast, 1}, {CookingGenre::all, 1}, {CookingGenre{6}, 0}};
    for (const auto& [genre, finished] : cases) EXPECT_EQ(stoves.getCompleteCookingNum(genre), finished);
    // Asking for all genres still empties only stoves whose dish is done, so the soup stays on.
    stoves.cleanUpFinichedCooking(CookingGenre::all);
    EXPECT_TRUE(grill.getIsEmpty());
    EXPECT_FALSE(stove.getIsEmpty());
}

TEST_F(Stoves, AForgottenDishBlocksNone) {
    // Puts dish 9998 into slot 1 of genre 1, the place of the fixture's stove. The row must not
    // keep the stove from being used.
    SQLiteBase::write("insert into cooking (type_id, finish_time, slot_id, genre_id) values(9998, 0, 1, 1)");
    EXPECT_TRUE(stove.startCooking(soup));
    EXPECT_EQ(&stove.getCooking()->getFoods(), &soup);
}

TEST_F(Stoves, AVideoMayFinishADish) {
    AdManager& ads = *AdManager::getInstance();
    // Rolls below 30 allow a video, so 29 does and 30 does not.
    ads.setCookingShortcutEnableFreq(30);
    const auto start = [&](int roll) {
        // The stove is cleared first because one in use refuses a new dish. The roll must be set
        // before the start, as it is drawn there.
        stove.cleanUp();
        rollNext(0, 100, roll);
        stove.startCooking(soup);
        return stove.getCooking();
    };
    ads.setCookingShortcutEnableSec(soup.getCookingTime() + 1);
    EXPECT_FALSE(start(29)->canShortcutByAd()) << "there is no video";
    java::answerWith("AdmobManager", "canShowRewardVideoNative", true);
    // The same dish gives a new answer, so the video is looked for at each question while the roll
    // is kept.
    EXPECT_TRUE(stove.getCooking()->canShortcutByAd());
    EXPECT_FALSE(start(30)->canShortcutByAd());
    stove.getCooking()->enableRewardAdForDebug();
    EXPECT_TRUE(stove.getCooking()->canShortcutByAd());
    // The time left must be below this limit. Right after the start both are equal, and one tick
    // later it is allowed.
    ads.setCookingShortcutEnableSec(soup.getCookingTime());
    EXPECT_FALSE(stove.getCooking()->canShortcutByAd()) << "it is too early";
    wait(1);
    EXPECT_TRUE(stove.getCooking()->canShortcutByAd());
    // Takes back the prepared answer, so later tests don't find a video.
    java::forget();
}

TEST(Cooking, FinishingCostsWhatIsLeft) {
    // Each case gives the time left, the whole time, the full price and the price to pay. The
    // share is rounded up: 150 of 600 at 10 is 2.5, so 3. It stays between 1 and the full price,
    // so even no time left costs 1 and 900 of 600 costs 10. A full price of 0 still costs 1.
    const std::tuple<int, int, int, int> cases[] = {{150, 600, 10, 3}, {600, 600, 10, 10}, {1, 600, 10, 1},
                                                    {0, 600, 10, 1},   {-5, 600, 10, 1},   {900, 600, 10, 10},
                                                    {1, 1, 0, 1}};
    for (const auto& [left, whole, full, price] : cases)
        EXPECT_EQ(Cooking::shortcutPrice(left, whole, full), price) << left << " of " << whole;
}

}  // namespace
}  // namespace dov
