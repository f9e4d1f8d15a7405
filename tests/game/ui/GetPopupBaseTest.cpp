/*
 * Drives a small reward card built on `GetPopupBase` through its life: it opens in steps, holds
 * off taps and the back key, and leaves after OK. The simulated clock decides what may be seen, so
 * the waits between the checks are part of what is tested. Other tests place a second popup on or
 * above the card and check which of the two reacts.
 */
#include "game/ui/GetPopupBase.h"

#include "game/app/BackkeyManager.h"
#include "game/ui/BaseScene.h"
#include "game/ui/Events.h"
#include "game/ui/Kit.h"
#include "game/ui/PictureMessagePopup.h"
#include "tests/support/Gallery.h"
#include "tests/support/GameTest.h"

namespace dov {
namespace {

class Card : public Made<Card, GetPopupBase> {
  public:
    bool init() {
        if (!GetPopupBase::init()) return false;
        picture->setPicture("images/common_bonuspopup_levelup_icon_star.png");
        addRibbon("images/common_bonuspopup_mission_title_bg.png",
                  "images/common_bonuspopup_mission_title_label.png");
        addRewardBox(panel, "images/common_bonuspopup_mission_items_label.png", {460, 216}, {426, 338});
        kit::text(panel, "やったわん！", panel->size().center(), 40);
        return true;
    }
    using GetPopupBase::stars;
};

GALLERY("reward_card", [] { return Card::create(); })

class GetPopupTest : public GameTest {
  protected:
    GetPopupTest() { show(Scene::with<BaseScene>()); }
};

TEST_F(GetPopupTest, OpensStepByStepAndTellsWhenItIsGone) {
    int tapsBelow = 0;
    // Counts the touches that get past the card. Returning false leaves the touch unclaimed, so
    // the counter does not change who receives it.
    director().runningScene()->children().front()->touch().began = [&](const Touch&) {
        return ++tapsBelow, false;
    };
    std::string order;
    const Listener listener = events::bonusPopupClosed.listen([&] { order += "event "; });

    const ref<Card> card = Card::create();
    // The parent is looked up at the moment of the call, so "early" would show that the callback
    // ran before the card had left the scene.
    card->show([&] { order += card->parent() ? "early" : "callback"; });
    wait(0.9);
    EXPECT_FALSE(sees("やったわん！"));
    // The text must appear between 0.9 and 1.4 seconds after the card was shown.
    wait(0.5);
    EXPECT_TRUE(sees("やったわん！"));
    tap("やったわん！");
    back();
    wait(0.5);
    EXPECT_TRUE(sees("やったわん！")) << "The back key does not close it";
    EXPECT_FALSE(BackkeyManager::getInstance()->isBaseLayerActive());
    EXPECT_EQ(tapsBelow, 0);

    tap("OK");
    // A second tap on a card that is closing must not add a second event or callback to `order`.
    tap("OK");
    wait(0.1);
    EXPECT_EQ(order, "");
    wait(0.2);
    EXPECT_EQ(order, "event callback");
}

TEST_F(GetPopupTest, WhatIsAddedToTheCardLiesInFrontOfItsPanel) {
    const ref<Card> card = show(Card::create());
    wait(1.5);
    const ref<CoinGetPopup> above = CoinGetPopup::create("コイン", "もらった");
    card->addChild(above, 3);
    EXPECT_EQ(card->children().back().get(), above.get());
    // Both popups are up, and the tap must reach the one added last.
    tap("OK");
    wait(0.5);
    EXPECT_FALSE(sees("もらった"));
    EXPECT_TRUE(sees("やったわん！"));
}

TEST_F(GetPopupTest, TheStarsCanBeHidden) {
    const ref<Card> card = show(Card::create());
    const auto twinkles = [this] { return sees("images/common_bonuspopup_icon_flash.png"); };
    EXPECT_TRUE(until(twinkles, 2));
    card->stars->setVisible(false);
    // `until` gives up after two seconds, so false means that no twinkle showed in that time.
    EXPECT_FALSE(until(twinkles, 2));
}

TEST_F(GetPopupTest, APopupAboveItAnswersTheBackKey) {
    const ref<Card> card = show(Card::create());
    show(CoinGetPopup::create("コイン", "もらった"));
    wait(1);
    back();
    wait(0.5);
    EXPECT_FALSE(sees("もらった"));
    EXPECT_TRUE(card->parent());
}

}  // namespace
}  // namespace dov
