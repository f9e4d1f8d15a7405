/*
 * Renders the dia question and two gift popups for the gallery, then drives the question through a
 * fixture. The fixture sets the balance, shows a question that costs 30 dia and collects the
 * answers that the popup hands back. The tests tap or go back, wait, and compare those answers
 * with the player's dia and tickets, so a sale is right when balance, ticket and answer agree.
 */
#include <algorithm>

#include "engine/java/Java.h"
#include "game/core/TimeManager.h"
#include "game/core/UserData.h"
#include "game/shop/InAppPurchaseManager.h"
#include "game/shop/screens/DiaGetPopup.h"
#include "game/shop/screens/DiaUseConfirmPopup.h"
#include "game/shop/screens/RedcowGetPopup.h"
#include "tests/support/Gallery.h"
#include "tests/support/GameTest.h"

namespace dov {
namespace {

GALLERY("dia_use_confirm", [] {
    return DiaUseConfirmPopup::create({45, "レッドカウを買う", "でレッドカウを購入するワン？", "", ""}, {});
})
GALLERY("dia_use_confirm_caution", [] {
    return DiaUseConfirmPopup::create({120, "購入", "で購入するワン？", "", "", "※足りない食材を購入します"},
                                      {});
})
GALLERY("dia_get", [] { return DiaGetPopup::create("特典付き動画", "ダイヤ5個をゲット！"); })
GALLERY("redcow_get", [] {
    return RedcowGetPopup::create("オープン記念！",
                                  "スペシャルショップが\nオープンしたよ！\nレッドカウを３本プレゼント！");
})

struct DiaQuestion : GameTest {
    void ask(int balance, bool canBeDone = true) {
        player.setDiamond(balance);
        // Raises the ticket before it reports a refusal, so a test can tell whether a refused sale
        // leaves the ticket behind.
        const auto work = [this, canBeDone] { return player.increaseTicket(1) && canBeDone; };
        show(DiaUseConfirmPopup::create({30, "題", "で買う？", "stove", "stove_2"}, work,
                                        [this](bool isPaid) { answers.push_back(isPaid); }));
        wait(0.3);
    }
    UserData& player = *UserData::getInstance();
    std::vector<bool> answers;
};

// A balance of 30 against a price of 30 leaves 0, so a second accepted tap would find too little
// and lead to the dia shop. The position is stored because the button may be gone by the second
// tap.
TEST_F(DiaQuestion, PaysOnceHoweverOftenItIsTapped) {
    ask(30);
    const Vec2 yes = robot::find("はい")->at;
    tap(yes);
    tap(yes);
    back();
    EXPECT_FALSE(sees("ダイヤショップ"));
    wait(0.3);
    EXPECT_EQ(answers, std::vector{true});
    EXPECT_EQ(player.getDiamond(), 0);
    EXPECT_EQ(player.getTicket(), 1);
    EXPECT_EQ(timesAsked("dia_consume"), 1);
}

// With 29 dia the player is one short of the price. The 20 that are bought make 49, the question
// underneath is still unanswered, and paying then leaves 19.
TEST_F(DiaQuestion, WaitsUnderTheDiaShopUntilThereAreEnough) {
    java::answerWith("PurchaseManager", "requestPurchasing");
    java::answerWith("PurchaseManager", "requestConsuming");
    InAppPurchaseManager::getInstance()->setDidUpdate(true);
    ask(29);
    EXPECT_EQ(gameTime(), deviceClock::seconds());
    tap("はい");
    wait(0.3);
    tap("120円");
    wait(20);
    InAppPurchaseManager::getInstance()->purchaseAnswered(true);
    EXPECT_EQ(gameTime(), deviceClock::seconds()) << "the time in the store is missing";
    for (const char* closed : {"ダイヤ20個を購入しました", "ダイヤショップ"}) {
        wait(0.3);
        EXPECT_TRUE(sees(closed));
        back();
    }
    wait(0.3);
    EXPECT_TRUE(answers.empty());
    EXPECT_TRUE(sees("49"));
    tap("はい");
    EXPECT_EQ(answers, std::vector{true});
    EXPECT_EQ(player.getDiamond(), 19);
}

TEST_F(DiaQuestion, ShowsDiaThatArriveFromElsewhere) {
    ask(7);
    for (const bool isAnnounced : {true, false})
        EXPECT_TRUE(sees(std::to_string(player.increaseDia(100, isAnnounced))));
}

TEST_F(DiaQuestion, CostsNothingWhenDeclinedOrWhenTheWorkIsRefused) {
    const std::function<void()> answersGiven[] = {[&] { tap("キャンセル"); }, [&] { back(); },
                                                  [&] { tap("はい"); }};
    for (const auto& give : answersGiven) {
        ask(50, false);
        give();
        wait(0.3);
        // Takes the answers out and leaves the vector empty for the next round.
        EXPECT_EQ(std::exchange(answers, {}), std::vector{false});
        EXPECT_FALSE(sees("で買う？"));
        EXPECT_EQ(player.getDiamond(), 50);
    }
    EXPECT_EQ(player.getTicket(), 0);
    EXPECT_EQ(timesAsked("dia_consume"), 0);
}

}  // namespace
}  // namespace dov
