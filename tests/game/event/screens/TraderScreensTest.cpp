/*
 * Plays through the visits of the traders on the home screen: the tap, the offer, the choice, the
 * confirmation, the departure and the basket that a barter brings later. The fixture loads the
 * save "middle" and keeps references to the three managers, which are shared instances that the
 * screens use too. Tests therefore prepare or read a visit through a manager and act on it through
 * the screen. Visit times depend on the clock, which skip() moves forward, and goHome() rebuilds
 * the home screen so that it shows the new state.
 */
#include "game/dog/FeverManager.h"
#include "game/event/DiaExchangeManager.h"
#include "game/event/FishExchangeManager.h"
#include "game/event/FoodExchangeManager.h"
#include "game/event/screens/traders/CardboardForFoodExchange.h"
#include "game/event/screens/traders/FishExchangeSettingPopup.h"
#include "game/event/screens/traders/FoodExchangeConfirmPopup.h"
#include "game/event/screens/traders/FoodExchangePopup.h"
#include "game/event/screens/traders/FoodExchangeSelectPopup.h"
#include "game/event/screens/traders/FoodExchangeSettingPopup.h"
#include "game/event/screens/traders/HomeFishExchangeChara.h"
#include "game/event/screens/traders/HomeVegeExchangeChara.h"
#include "game/event/screens/traders/dia/DiaExchangeConfirmPopup.h"
#include "game/event/screens/traders/dia/DiaExchangePopup.h"
#include "game/event/screens/traders/dia/DiaExchangeSelectPopup.h"
#include "game/event/screens/traders/dia/HomeDiaExchangeChara.h"
#include "tests/game/event/Visiting.h"
#include "tests/support/Gallery.h"

namespace dov {
namespace {

using Barter = FoodExchangeManagerBase;
using Basket = CardboardForFoodExchange;

GALLERY("trader_vegetables", [] { return FoodExchangePopup::create(Barter::Food); })
GALLERY("trader_vegetables_slots", [] { return FoodExchangeSettingPopup::create(); })
GALLERY("trader_fish", [] { return FoodExchangePopup::create(Barter::Fish); })
GALLERY("trader_fish_slot", [] { return FishExchangeSettingPopup::create(); })
GALLERY("trader_food_list", [] {
    // The order matters: the first line gives five foods a stock of 1234, and the second then
    // empties 501, so the list also shows a food that has run out.
    for (const char* line : {"foods 501,516,520,529,531 1234", "foods 501 0"}) preparedPlayer::apply(line);
    return FoodExchangeSelectPopup::create(Barter::FoodList{{516, 99}}, *FoodExchangeManager::getInstance(),
                                           [](int) {});
})
GALLERY("trader_gift_question", [] {
    return FoodExchangeConfirmPopup::create(Barter::FoodList{{501, 99}, {516, 99}, {529, 7}},
                                            *FoodExchangeManager::getInstance());
})
GALLERY("trader_dia", [] { return DiaExchangePopup::create(); })
GALLERY("trader_dia_choice", [] { return DiaExchangeSelectPopup::create(); })
GALLERY("trader_dia_question", [] {
    preparedPlayer::apply("value coin 99999999");
    return DiaExchangeConfirmPopup::create(DiaExchangeManager::coin);
})

struct TraderScreens : tests::Visiting {
    TraderScreens() {
        preparedPlayer::load("middle");
        given({"value last_unlocked_id 10", "value world_mode_flag 1"});  // no restaurant goal is left
    }

    void openOffer() {
        // The base type matches whichever of the traders is present, so the same helper serves the
        // vegetable, fish and diamond tests.
        tapThe<HomeExchangeChara>();
        wait(0.5);
    }
    void press(const Lines& texts) {
        // This method hides the inherited press() for a single text, so the call needs its
        // qualifier, and tests pass even one text in braces.
        for (const char* const text : texts) Visiting::press(text);
    }
    bool traderLeaves() {
        return until([] { return all<HomeExchangeChara>().empty(); }, 8);
    }
    void openSlot(int index) {
        // Slots lie 156 apart, so index 2 is tapped at x = 270 + 312 = 582.
        tap(Vec2{270.f + 156 * static_cast<float>(index), 660});
        wait(0.5);
    }

    FoodExchangeManager& vegetables = *FoodExchangeManager::getInstance();
    FishExchangeManager& fish = *FishExchangeManager::getInstance();
    DiaExchangeManager& dia = *DiaExchangeManager::getInstance();
};

TEST_F(TraderScreens, TheHomeHasRoomForOneAndBasketsComeFirst) {
    goHome({"value main_mission_id 25"});
    EXPECT_EQ(all<HomeDiaExchangeChara>().size(), 1u);
    EXPECT_EQ(all<HomeExchangeChara>().size(), 1u);
    EXPECT_GT(vegetables.getDisappearTime(), now()) << "a visit must also run while unseen";
    // Moves the diamond trader's next visit into the future, which leaves the place on the home
    // screen to the fish trader.
    dia.updateNextAppearTime();
    goHome();
    EXPECT_EQ(all<HomeFishExchangeChara>().size(), 1u);

    fish.setExchangeData({{1, 1}});
    vegetables.setExchangeData({{501, 1}});
    // 25 hours are enough for both baskets to be due at once, so the loop can check which one is
    // shown first.
    skip(90000);
    for (const auto& [trader, type] :
         {std::pair<Barter*, Barter::Type>{&fish, Barter::Fish}, {&vegetables, Barter::Food}}) {
        goHome();
        ASSERT_EQ(all<Basket>().size(), 1u);
        EXPECT_EQ(the<Basket>().getExchangeType(), type);
        EXPECT_TRUE(all<HomeExchangeChara>().empty());
        // Emptying the fish basket makes room for the vegetable basket, which the second pass
        // expects.
        trader->getReturnFood();
    }
}

TEST_F(TraderScreens, TheFirstTapLeadsToTheIntroductionButNoneCountsDuringAFever) {
    goHome({"unexplained 28"});
    FeverManager::getInstance()->enableFever();
    ASSERT_TRUE(FeverManager::getInstance()->startFever());
    openOffer();
    EXPECT_EQ(robot::scene(), "HomeScene");
    EXPECT_FALSE(hasPopup());
    FeverManager::getInstance()->finishFever();

    // The tap during the fever must not have used up the introduction, so this one still leads to
    // it. The next tap, after coming home again, opens the offer itself.
    openOffer();
    EXPECT_TRUE(reaches("FoodExchangeEventScene", 5));
    goHome();
    openOffer();
    EXPECT_TRUE(sees("ベジまごの食材交換"));
}

TEST_F(TraderScreens, ARefusedTraderLeavesForADay) {
    goHome();
    openOffer();
    tap("断る");
    EXPECT_EQ(vegetables.getNextAppearTime(), now() + 86400);
    openOffer();
    EXPECT_FALSE(hasPopup()) << "a trader who is leaving ignores taps";
    EXPECT_TRUE(traderLeaves());
}

TEST_F(TraderScreens, ATraderWhoseTimeIsUpWaitsUntilThePopupIsClosed) {
    goHome();
    openOffer();
    // The visit lasts no longer than these 30 minutes, but the open popup holds the trader until
    // back() closes it.
    skip(1800);
    EXPECT_FALSE(traderLeaves());
    EXPECT_TRUE(sees("00:00"));
    back();
    EXPECT_TRUE(traderLeaves());
    EXPECT_EQ(vegetables.getStatus(), TraderVisit::away);
}

TEST_F(TraderScreens, SlotsTakeFoodsThatAreInStockAndNotChosenYet) {
    goHome({"foods 501 150", "foods 502 0", "foods 503 7"});
    openOffer();
    press({"選ぶ", "これで依頼する"});
    EXPECT_FALSE(sees("確認")) << "nothing is chosen yet";

    openSlot(2);
    // The first food is out of stock, so this tap chooses nothing. The second fills the slot with
    // 99 of its 150.
    press({"ネギ x 0", "にんじん x 150"});
    EXPECT_TRUE(sees("99個(150)"));
    EXPECT_TRUE(sees(" x 33"));
    openSlot(0);
    // The first food already fills another slot and is ignored, so the second one is taken.
    // Opening the slot again replaces that choice.
    press({"にんじん x 150", "たまねぎ"});
    openSlot(0);
    press({"じゃがいも"});
    // The yields fit a third, rounded up: 99 / 3 = 33, and with 7 more 106 / 3 = 35.3, shown as
    // 36.
    EXPECT_TRUE(sees(" x 36"));

    press({"これで依頼する"});
    EXPECT_TRUE(sees("上記2つの食材でいいですか？(合計: 106個)"));
    press({"キャンセル"});
    EXPECT_EQ(stockOf(501), 150);
    press({"これで依頼する"});
    // A double tap must pay once: 150 - 99 = 51 and 7 - 7 = 0. Food 504 was replaced in its slot
    // and keeps its 20.
    robot::tapTwice("OK");
    wait(0.5);
    EXPECT_FALSE(hasPopup());
    EXPECT_EQ((std::vector{stockOf(501), stockOf(503), stockOf(504)}), (std::vector{51, 0, 20}));
}

TEST_F(TraderScreens, AGiftMadeAfterTheTimeIsUpStillBringsItsBasket) {
    goHome({"value main_mission_id 22", "foods 2 80"});
    openOffer();
    skip(1800);
    // The visit has run out, but the open popup may still finish the barter. This slot takes at
    // most 50, so 80 - 50 = 30 remain.
    press({"選ぶ", "bater_setting_icon_add.png", "うさぎ肉"});
    EXPECT_TRUE(sees("50個(80)"));
    press({"これで依頼する", "OK"});
    EXPECT_TRUE(traderLeaves());
    EXPECT_EQ(stockOf(2), 30);
    skip(7200);
    EXPECT_TRUE(fish.canGetReturnFood());
}

TEST_F(TraderScreens, ABasketNeedsRoomAndShowsItsFoodsFromTheLastToTheFirst) {
    fish.setExchangeData({{6, 10}});
    fish.changeTimeForReturnFood();
    // One food at 99999 leaves no room, so the tap opens a popup but the basket stays collectable.
    // Lowering that stock below lets the same basket be emptied.
    goHome({"foods 501 99999"});
    tapThe<Basket>();
    wait(0.5);
    EXPECT_TRUE(hasPopup());
    EXPECT_TRUE(fish.canGetReturnFood());
    back();
    wait(0.5);

    given({"foods 501 1"});
    tapThe<Basket>();
    wait(0.5);
    EXPECT_TRUE(sees("あまちゃんのお届け物") && sees("キジ肉を15個手に入れた！"));
    press({"OK"});
    EXPECT_TRUE(sees("シカ肉を5個手に入れた！"));
    press({"OK"});
    EXPECT_FALSE(hasPopup());
    EXPECT_TRUE(all<Basket>().empty());
    EXPECT_EQ((std::pair{stockOf(1), stockOf(6)}), (std::pair{35, 15}));
}

TEST_F(TraderScreens, OneDiaTradeEndsTheVisit) {
    goHome({"value main_mission_id 25", "value coin 400000", "value ticket 14"});
    openOffer();
    press({"選ぶ", "common_icon_ticket.png"});
    EXPECT_TRUE(sees("チケットが足りないよ"));
    press({"OK", "200000", "キャンセル", "200000"});
    EXPECT_TRUE(sees("所持数: 400000個"));

    // The coins would cover two trades, so a second payment would show: one trade leaves 200000
    // coins, two would leave none.
    robot::tapTwice("common_alert_btn_blue.png");
    wait(0.5);
    EXPECT_TRUE(sees("ダイヤ 25個ゲット！"));
    EXPECT_FALSE(dia.canShowCharacter()) << "the phone may end the game before the player taps OK";
    press({"OK"});
    EXPECT_FALSE(hasPopup());
    EXPECT_TRUE(traderLeaves());
    EXPECT_EQ((std::pair{player().getDiamond(), player().getCoin()}), (std::pair{325, 200000}));
}

}  // namespace
}  // namespace dov
