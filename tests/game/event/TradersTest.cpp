/*
 * Tests the three traders who visit the home: two barter foods for a basket fetched later, the
 * third sells dia for coins or tickets. A visit begins when a trader is asked whether he can be
 * shown, and that question also notices its end. A gift is taken from the stock at once; the
 * basket is owed until it is collected, and it holds up the next visit. The tests therefore move
 * the clock, ask again and compare stock or saved rows.
 */
#include <set>

#include "game/core/Events.h"
#include "game/event/DiaExchangeManager.h"
#include "game/event/Events.h"
#include "game/event/FishExchangeManager.h"
#include "game/event/FoodExchangeManager.h"
#include "tests/game/event/Visiting.h"
#include "tests/support/Dice.h"
#include "tests/support/SavedRows.h"
#include "tests/support/TestSave.h"

namespace dov {
namespace {

using FoodList = FoodExchangeManagerBase::FoodList;

struct Traders : tests::Visiting {
    /// Gives the foods and returns the basket that comes back for them.
    static FoodList barter(FoodExchangeManagerBase& trader, const FoodList& given) {
        EXPECT_TRUE(trader.setExchangeData(given));
        // Works right after the gift because getReturnFood does not check the two hours;
        // canGetReturnFood is the one that does.
        return trader.getReturnFood();
    }

    FoodExchangeManager& vegetables = *FoodExchangeManager::getInstance();
    FishExchangeManager& fish = *FishExchangeManager::getInstance();
    DiaExchangeManager& dia = *DiaExchangeManager::getInstance();
};

TEST_F(Traders, EachBeginsToComeWithAnOrderOfItsOwn) {
    const std::pair<TraderVisit*, int> firstOrders[] = {{&vegetables, 8}, {&fish, 22}, {&dia, 25}};
    for (const auto& [trader, order] : firstOrders) {
        player().setMainMissionId(order - 1);
        // Asking too early must write nothing, so the whole save is compared before and after.
        const std::string before = savedRows();
        EXPECT_FALSE(trader->canShowCharacter()) << order;
        EXPECT_EQ(savedRows(), before);

        player().setMainMissionId(order);
        EXPECT_TRUE(trader->canShowCharacter()) << order;
        // The first question after the order is reached opens the visit and stores its times; the
        // value 1800 seconds ahead is the end of the half hour.
        EXPECT_EQ(SQLiteBase::rows<int64_t>("select value from " + trader->getTableName() + " order by key"),
                  (std::vector<int64_t>{now() + 1800, now() - 10, 0}));
    }
}

TEST_F(Traders, AVisitLastsHalfAnHourAndThePauseADayFromWhenItsEndWasNoticed) {
    player().setMainMissionId(25);
    // The steps add up. After 1741 seconds 59 are left, and 59 later the visit is over. A pause of
    // exactly 86400 is still too short; one more second brings him back. The end after the 500000
    // step is noticed only then, so another full day has to pass from that moment.
    const struct {
        int64_t secondsLater;
        bool isThere;
        const char* left;
    } story[] = {{0, true, "30:00"},      {1741, true, "00:59"},  {59, false, "00:00"},
                 {86400, false, "00:00"}, {1, true, "30:00"},     {500000, false, "00:00"},
                 {86400, false, "00:00"}, {500000, true, "30:00"}};
    for (const auto& [secondsLater, isThere, left] : story) {
        skip(secondsLater);
        // Asked before the time left, because this call is what opens or closes the visit.
        EXPECT_EQ(dia.canShowCharacter(), isThere) << secondsLater;
        EXPECT_EQ(dia.getLeftTimeStr(), left);
    }
    // Ends the running visit at once; the call after the next check brings the trader back without
    // the pause.
    dia.updateNextAppearTime();
    EXPECT_FALSE(dia.canShowCharacter());
    dia.changeTimeForShowChara();
    EXPECT_TRUE(dia.canShowCharacter());
}

TEST_F(Traders, TheBasketComesAfterTwoHoursAndHoldsUpTheNextVisit) {
    given({"value main_mission_id 8", "foods 501..504 10"});
    ASSERT_TRUE(vegetables.canShowCharacter());
    ASSERT_TRUE(vegetables.setExchangeData({{501, 10}, {502, 5}}));
    EXPECT_EQ((std::pair{stockOf(501), stockOf(502)}), (std::pair{0, 5}));
    EXPECT_FALSE(vegetables.setExchangeData({{503, 1}})) << "it would take the place of the first basket";

    // At exactly two hours the basket is not ready; it takes one second more.
    skip(7200);
    EXPECT_FALSE(vegetables.canGetReturnFood());
    skip(1);
    EXPECT_TRUE(vegetables.canGetReturnFood());
    // Long past the usual pause, the trader still stays away because the basket was not collected.
    skip(500000);
    EXPECT_FALSE(vegetables.canShowCharacter());

    EXPECT_EQ(vegetables.getReturnFood().size(), 3u);
    EXPECT_TRUE(vegetables.getReturnFood().empty()) << "a basket must be paid only once";
    // Fifteen vegetables were given and three kinds of five came back, so the total is 40 again.
    EXPECT_EQ(stockOf(501) + stockOf(502) + stockOf(503) + stockOf(504), 40);
    EXPECT_FALSE(vegetables.canGetReturnFood());
    // The day of pause counts from collecting the basket, not from the end of the visit.
    EXPECT_EQ(vegetables.getNextAppearTime(), now() + 86400);
}

TEST_F(Traders, APlayerWhoKnowsFewVegetablesStillGetsThreeKinds) {
    given({"foods 503..504 99"});
    // Seven given vegetables make three kinds of 7 / 3, rounded up to 3. Food 501, not in the
    // stock so far, fills the third place.
    EXPECT_EQ(barter(vegetables, {{504, 3}, {503, 4}}), (FoodList{{504, 3}, {503, 3}, {501, 3}}));
    // Uses the stock left by the first barter, including the three 501 it brought. 96 + 3 + 98 =
    // 197, and a third of that rounds up to 66.
    EXPECT_EQ(barter(vegetables, {{504, 96}, {501, 3}, {503, 98}}),
              (FoodList{{504, 66}, {501, 66}, {503, 66}}));
}

TEST_F(Traders, TwoKnownVegetablesAreEnoughToDrawFrom) {
    given({"foods 503..504 5"});
    // The first place goes to 504, the known kind that was not given. A single vegetable still
    // brings one of each kind, since the third is rounded up.
    EXPECT_EQ(barter(vegetables, {{503, 1}}), (FoodList{{504, 1}, {503, 1}, {501, 1}}));
}

TEST_F(Traders, VegetablesAreDrawnWithoutRepeatsAndTheFirstIsNotOneOfThoseGiven) {
    given({"foods 501..505 99"});
    rollNext(0, 10000, 5003);
    EXPECT_EQ(barter(vegetables, {{501, 1}}).at(0).foodId, 504);

    std::set<int> firsts;
    std::set<int> others;
    // Forty draws make it very unlikely that a possible food is missed. Given foods may fill the
    // second and third places, but never the first.
    for (int i = 0; i < 40; ++i) {
        const FoodList basket = barter(vegetables, {{501, 1}, {502, 1}});
        EXPECT_EQ((std::set{basket.at(0).foodId, basket.at(1).foodId, basket.at(2).foodId}).size(), 3u);
        firsts.insert(basket[0].foodId);
        others.insert({basket[1].foodId, basket[2].foodId});
    }
    EXPECT_EQ(firsts, (std::set{503, 504, 505}));
    EXPECT_EQ(others, (std::set{501, 502, 503, 504, 505}));
}

TEST_F(Traders, EachOfTwoFishIsWorthHalfOfTheMeat) {
    given({"foods 6 50", "foods 21 1"});  // in coins: venison 60, pheasant 20, the two fish 70 and 150
    // Five venison are worth 300, so each half is 150: 150 / 60 rounds up to 3 venison and 150 /
    // 20 to 8 pheasants.
    EXPECT_EQ(barter(fish, {{6, 5}}), (FoodList{{6, 3}, {1, 8}})) << "with one known fish, meat comes back";

    given({"foods 23 1"});
    rollNext(0, 10000, 7);
    // Now each half is 300 coins: two fish at 150, and 300 / 70 rounded up to 5 of the other.
    EXPECT_EQ(barter(fish, {{6, 10}}), (FoodList{{23, 2}, {21, 5}}));
    // The first barter counts too: 50 - 5 + 3 - 10 = 38 venison.
    EXPECT_EQ((std::vector{stockOf(6), stockOf(21), stockOf(23)}), (std::vector{38, 6, 3}));
}

TEST_F(Traders, TakeOnlyWhatTheyDealInAndThePlayerHas) {
    given({"foods 1..2,21,501..504 120", "foods 505 3"});
    // In order for the vegetable trader: nothing at all, more than the stock, 100 of one kind
    // although 120 are there, a negative amount, one food listed twice whose sum exceeds the
    // stock, four kinds, and meat. The fish trader refuses 51 pieces, fish, and two kinds at once.
    const std::pair<FoodExchangeManagerBase*, FoodList> refused[] = {
        {&vegetables, {}},
        {&vegetables, {{505, 4}}},
        {&vegetables, {{501, 100}}},
        {&vegetables, {{501, -5}}},
        {&vegetables, {{505, 3}, {505, 3}}},
        {&vegetables, {{501, 1}, {502, 1}, {503, 1}, {504, 1}}},
        {&vegetables, {{1, 1}}},
        {&fish, {{1, 51}}},
        {&fish, {{21, 1}}},
        {&fish, {{1, 1}, {2, 1}}}};
    const std::string before = savedRows();
    for (const auto& gift : refused)
        EXPECT_FALSE(gift.first->setExchangeData(gift.second)) << &gift - refused;
    EXPECT_EQ(savedRows(), before);
}

TEST_F(Traders, GiftAndBasketAreEachStoredWholeOrNotAtAll) {
    given({"foods 501..503 9"});
    int announced = 0;
    const Listener listener = events::foodExchangeSetGivenFoods.listen([&] { ++announced; });
    // The event may be sent only after the gift is stored, and just once however many attempts
    // failed before.
    failEachWrite([&] { vegetables.setExchangeData({{501, 9}, {502, 6}, {503, 3}}); },
                  [&] { return announced == 0 && stockOf(501) == 9; });
    EXPECT_EQ(announced, 1);

    FoodList basket;
    failEachWrite([&] { basket = vegetables.getReturnFood(); },
                  [&] { return basket.empty() && stockOf(501) == 0; });
    // The 18 given vegetables come back as six of each kind, on top of the 0, 3 and 6 left after
    // the gift.
    EXPECT_EQ((std::vector{stockOf(501), stockOf(502), stockOf(503)}), (std::vector{6, 9, 12}));
}

TEST_F(Traders, DiaCostTheirFullPriceAndAreTradedWholeOrNotAtAll) {
    // One coin and one ticket below the prices, so both trades must be refused.
    given({"value dia 0", "value coin 199999", "value ticket 14"});
    EXPECT_FALSE(dia.exchangeByCoin());
    EXPECT_FALSE(dia.exchangeByTicket());

    given({"value coin 200000", "value ticket 15"});
    int announced = 0;
    const Listener listener = events::diaIncrease.listen([&](const auto& gain) { announced += gain.num; });
    failEachWrite([&] { dia.exchangeByCoin(); }, [&] { return announced == 0; });
    EXPECT_EQ((std::vector{player().getDiamond(), player().getCoin(), player().getTicket()}),
              (std::vector{25, 0, 15}));
    // The count stays at the 25 of the coin trade until the tickets are really exchanged; then it
    // reaches 50.
    failEachWrite([&] { dia.exchangeByTicket(); }, [&] { return announced == 25; });
    EXPECT_EQ((std::vector{player().getDiamond(), player().getTicket(), announced}),
              (std::vector{50, 0, 50}));
}

}  // namespace
}  // namespace dov
