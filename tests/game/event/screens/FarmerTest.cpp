/*
 * Drives the farmer's offer on the home screen by taps and sent share events, and checks what it
 * costs and what it earns. The fixture loads the save "early"; the tests open the offer with
 * tapFarmer() and then refuse, pay or report a share. Payment and a reported share both lead to
 * VegeBonusScene, but only the payment takes diamonds. The last test skips the offer and plays a
 * small drawn field directly. The gallery entries build the three screens without any of these
 * steps.
 */
#include "engine/event/InputRouter.h"
#include "game/event/screens/farmer/VegeBonusChara.h"
#include "game/event/screens/farmer/VegeBonusResultPopup.h"
#include "game/event/screens/farmer/VegeBonusScene.h"
#include "game/event/screens/farmer/VegeBonusStartPopup.h"
#include "game/services/Events.h"
#include "tests/game/event/Visiting.h"
#include "tests/support/Chasing.h"
#include "tests/support/Gallery.h"

namespace dov {
namespace {

GALLERY("farmer_offer", [] { return VegeBonusStartPopup::create(VegeBonusManager::getBonusData()); })
GALLERY("farmer_field", [] {
    const VegeBonusData game = VegeBonusManager::getBonusData();
    return VegeBonusScene::createScene(*game.stage, game.foodIds);
})
GALLERY("farmer_harvest", [] {
    return VegeBonusResultPopup::create(
        VegeBonusManager::Harvest{{501, 1}, {502, 24}, {503, 8}, {510, 108}, {516, 3}, {520, 12}, {524, 5}});
})

struct FarmersGame : tests::Visiting {
    FarmersGame() {
        preparedPlayer::load("early");
        VegeBonusManager::enableVegeBonusDebug();
    }
    void tapFarmer(const Lines& lines = {}) {
        goHome(lines);
        tapThe<VegeBonusChara>();
        wait(0.5);
    }
    bool farmerLeaves() {
        return until([] { return all<VegeBonusChara>().empty(); });
    }
};

TEST_F(FarmersGame, ARefusedFarmerStaysAwayAndALateShareStartsNothing) {
    tapFarmer();
    back();
    // The offer is already closed, so this late report must find nothing left to start.
    events::snsShareSuccess.send();
    EXPECT_TRUE(farmerLeaves());
    EXPECT_FALSE(hasPopup());
    goHome();
    EXPECT_TRUE(all<VegeBonusChara>().empty());
}

TEST_F(FarmersGame, NothingIsOfferedWithoutRoomOrWithoutAField) {
    // A single food at 99999 counts as no room, so a popup opens without the offer's text.
    tapFarmer({"foods 501 99999"});
    EXPECT_TRUE(hasPopup());
    EXPECT_FALSE(sees("食材取り放題"));

    expectError("no field");
    goHome({"foods 501 1"});
    // No field exists for this rank, hence the error expected above. The farmer then leaves
    // without a popup.
    player().setRank(1000);
    tapThe<VegeBonusChara>();
    EXPECT_TRUE(farmerLeaves());
    EXPECT_FALSE(hasPopup());
}

TEST_F(FarmersGame, CostsTwoDia) {
    tapFarmer();
    // Cancelling leads back to the offer, so payment can be chosen again. Only the final yes pays:
    // 30 - 2 = 28.
    for (const char* const text : {"ダイヤを支払って", "キャンセル", "ダイヤを支払って", "はい"}) press(text);
    EXPECT_EQ(player().getDiamond(), 28);
    back();
    frame();
    back();  // must not cancel the game that is already paid
    EXPECT_TRUE(reaches("VegeBonusScene", 5));
    EXPECT_FALSE(VegeBonusManager::canShowVegeBonus());
}

TEST_F(FarmersGame, APostNamesAMeatAndItsVegetableAndEarnsNothingUntilItIsReported) {
    tapFarmer();
    press("シェア");
    const auto isAboutAPair = [](const std::string& call) {
        return call.find("農家さんの畑で") != std::string::npos && call.find("肉には") != std::string::npos;
    };
    EXPECT_EQ(std::ranges::count_if(java::asked(), isAboutAPair), 1);
    EXPECT_EQ(timesAsked("vege_game"), 1);
    EXPECT_FALSE(sees("宣伝ありがとっ"));
}

TEST_F(FarmersGame, BeginsOnceHoweverManyPostsAreReported) {
    tapFarmer();
    events::snsShareSuccess.send();
    events::snsShareSuccess.send();
    wait(0.5);
    EXPECT_EQ(all<PopupBaseLayer>().size(), 2u) << "the offer and a single thank-you popup";
    press("OK");
    EXPECT_TRUE(reaches("VegeBonusScene", 5));
    EXPECT_EQ(player().getDiamond(), 30);
}

TEST_F(FarmersGame, APostReportedWhileTheFingerIsOnTheRefusalStillEarnsTheGame) {
    tapFarmer();
    const Vec2 refusal = robot::find("断る").value().at;
    InputRouter::get().touchBegan(0, refusal);
    events::snsShareSuccess.send();
    // Lifting the finger would complete the tap on the refusal, but the share that came in between
    // has to win.
    InputRouter::get().touchEnded(0, refusal);
    wait(0.5);
    press("OK");
    EXPECT_TRUE(reaches("VegeBonusScene", 5));
}

TEST_F(FarmersGame, WhatTheDogGathersInTimeIsStoredAtTheEnd) {
    const ref<Stage> field = drawnStage({"..", "**", "..", "**", "**", "**"}, {{"limit_time_sec", "4"}});
    show(VegeBonusScene::createScene(*field, {501}));
    const auto step = [&](int times) {
        for (int i = 0; i < times; ++i) {
            tap(stepRight);
            wait(0.5);
        }
    };
    step(1);  // before the start
    wait(3);
    // Four steps of 0.5 s fit into the limit of 4 s. They pass three filled rows and one empty
    // row, so the stock stays at 5 during the game and becomes 8 at its end.
    step(4);
    EXPECT_EQ(stockOf(501), 5);
    ASSERT_TRUE(until([&] { return sees("取り放題結果"); }, 3));
    wait(3);
    EXPECT_EQ(stockOf(501), 8);
    EXPECT_TRUE(sees("3"));
    back();
    EXPECT_TRUE(reaches("HomeScene", 5));
}

}  // namespace
}  // namespace dov
