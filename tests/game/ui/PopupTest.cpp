/*
 * Covers how popups open, stack, answer and leave, and who gets the back key when popups, the
 * loading overlay, locks and the scene all want it. The fixture runs a `Home` scene that counts
 * the back keys reaching it, so a count of zero shows that something in front took the press.
 * Opening and closing take time, and many tests act inside that time on purpose to provoke a
 * second answer. The gallery entries at the top only register popups for viewing.
 */
#include "game/ui/PopupBaseLayer.h"

#include "engine/base/Format.h"
#include "engine/event/InputRouter.h"
#include "engine/scene/FadeTransition.h"
#include "game/app/BackkeyManager.h"
#include "game/app/Events.h"
#include "game/ui/AlertView.h"
#include "game/ui/BaseScene.h"
#include "game/ui/HowToGetCutin.h"
#include "game/ui/Kit.h"
#include "game/ui/MenuToggleSprite.h"
#include "game/ui/PictureMessagePopup.h"
#include "tests/support/Gallery.h"
#include "tests/support/GameTest.h"

namespace dov {
namespace {

GALLERY("coin_get", [] { return CoinGetPopup::create("ログインボーナス", "コインを100枚もらったわん！"); })
GALLERY("ticket_get",
        [] { return TicketGetPopup::create("ログインボーナス", "チケットを1枚もらったわん！"); })
GALLERY("alert_one_button",
        [] { return AlertView::create(1, AlertView::Texts{"お知らせ", "保存したわん！"}, nullptr); })
GALLERY("alert_two_buttons", [] {
    const AlertView::Texts texts{
        "ダイヤ不足", "ダイヤが足りないよ！\nダイヤショップへ行きますか？\nいまなら\nおまけも\nつくわん！",
        "キャンセル", "ダイヤショップへ"};
    return AlertView::create(1, texts, nullptr);
})
GALLERY("how_to_get", [] {
    ref<HowToGetCutin> cutin = HowToGetCutin::create();
    cutin->setTitle("手に入れ方");
    const auto icon = [] { return Sprite::create("images/illust_food_xs_1.png"); };
    cutin->setCellData(
        {{icon(), "キジ肉", "ちかくの森でハントしてみよう！", HowToGetCutin::none},
         {icon(), "キジ鍋", "メインオーダーのお客さんが教えてくれる。", HowToGetCutin::missingRecipe},
         {icon(), "焼きキジ", "レシピショップ", HowToGetCutin::ownedRecipe}});
    return cutin;
})
GALLERY("loading", [] {
    ref<Scene> scene = Scene::with<BaseScene>();
    static_cast<BaseScene&>(*scene->children().front()).showHUD();
    return scene;
})

class PopupTest : public GameTest {
  protected:
    // A scene that counts its back keys. A press leaves `backKeyPending` set and further ones are
    // ignored until `stay` clears it, as a scene does that does not leave on the key.
    struct Home : Made<Home, BaseScene> {
        int backKeys = 0;
        void backKey() override { ++backKeys; }
        void stay() { backKeyPending = false; }
    };
    PopupTest() {
        const ref<Scene> scene = Scene::with<Home>();
        home = static_cast<Home*>(scene->children().front().get());
        show(scene);
        wait(0.1);
    }
    // Not owned: it points into the scene shown by the constructor and is valid only as long as
    // that scene lives.
    Home* home;
};

TEST_F(PopupTest, AlertsAnswerOnceWithTheButtonThatWasTapped) {
    std::string answers;
    const auto ask = [&] {
        AlertView::showAlert(7, {"きく", "いい？", "だめ", "いいよ"},
                             [&](int index) { answers += std::to_string(index); });
        wait(0.5);
    };
    ask();
    tap("いいよ");
    frame();
    back();  // the alert is already closing
    wait(0.5);
    // `answers` collects over the whole test. Each round may add exactly one digit, the index of
    // the button.
    EXPECT_EQ(answers, "1");

    ask();
    back();
    wait(0.5);
    // The back key answers with index 0, like the first button.
    EXPECT_EQ(answers, "10");
    EXPECT_EQ(home->backKeys, 0);

    ask();
    // The finger goes down on yes, the back key closes the alert, and only then does the finger
    // lift. The place is looked up before, while the button can still be found.
    const Vec2 yes = robot::find("いいよ")->at;
    InputRouter::get().touchBegan(0, yes);
    back();
    InputRouter::get().touchEnded(0, yes);  // the alert has been answered
    wait(0.5);
    EXPECT_EQ(answers, "100");

    AlertView::showMessageBox("しらせ", "おわり");
    wait(0.5);
    std::string heard;
    const Listener listener = events::alertCallback.listen(
        [&](const events::AlertAnswer& answer) { heard = format("%d/%d", answer.tag, answer.index); });
    tap("OK");
    wait(0.5);
    // The global event carries tag and index. A message box uses the tag 9999, and its only button
    // has index 0.
    EXPECT_EQ(heard, "9999/0");
}

TEST_F(PopupTest, TheWayToTheDiaShopNeverEndsInSilence) {
    events::showDiaShopPopup.send();
    wait(0.5);
    tap("ダイヤショップへ");
    wait(0.5);
    EXPECT_TRUE(sees("ダイヤを手に入れられるわん"));
    tap("OK");  // closes the alert in front, which says that there is no network
    wait(0.5);
    EXPECT_FALSE(sees("ダイヤを手に入れられるわん"));
}

TEST_F(PopupTest, ANewPopupOpensInFrontOfEveryOther) {
    // Three popups are opened through three different ways. Pressing OK twice must take them away
    // from the newest to the oldest and leave the first one standing.
    events::showDiaShopPopup.send();
    const ref<HowToGetCutin> cutin = HowToGetCutin::create();
    cutin->setTitle("手に入れ方");
    cutin->show();
    AlertView::showMessageBox("しらせ", "おわり");
    wait(0.5);
    press("OK");
    EXPECT_FALSE(sees("おわり"));
    EXPECT_TRUE(sees("手に入れ方"));
    press("OK");
    EXPECT_FALSE(sees("手に入れ方"));
    EXPECT_TRUE(sees("ダイヤショップへ"));
}

TEST_F(PopupTest, TheBackKeyGoesToThePopupInFrontEvenIfAnotherIsNewer) {
    AlertView::showMessageBox("しらせ", "おわり");
    // This popup is newer, but the bonus layer lies behind the message box. The back key must go
    // by what is in front and not by what was opened last.
    CoinGetPopup::create("コイン", "もらった")->showOn(home->getBonusPopupLayer());
    wait(0.5);
    back();
    wait(0.5);
    EXPECT_FALSE(sees("おわり"));
    EXPECT_TRUE(sees("もらった"));
}

TEST_F(PopupTest, TheBackKeyReachesOneThingOnly) {
    events::showHud.send();
    back();
    EXPECT_EQ(home->backKeys, 0) << "The loading overlay holds the back key";
    events::hideHud.send();

    const auto popup = [] { return CoinGetPopup::create("コイン", "もらった"); };
    popup()->show();
    std::string closed;
    // Both popups show the same text, so only this callback tells which one was closed.
    popup()->show([&] { closed += "upper"; });
    wait(0.5);
    back();
    wait(0.5);
    EXPECT_EQ(closed, "upper");
    EXPECT_TRUE(sees("もらった"));

    // Now the overlay lies over the remaining popup, and the press must be swallowed without
    // closing it.
    events::showHud.send();
    back();
    wait(0.5);
    EXPECT_TRUE(sees("もらった"));
    events::hideHud.send();
    back();
    wait(0.5);
    EXPECT_FALSE(sees("もらった"));
    EXPECT_EQ(home->backKeys, 0);

    BackkeyLock first;
    {
        BackkeyLock second;
        first.hold();
        second.hold();
        // Locks add up: with `first` released, `second` still blocks the key until its destructor
        // runs at the end of the block.
        first.release();
        back();
    }
    EXPECT_EQ(home->backKeys, 0);
    back();
    back();
    EXPECT_EQ(home->backKeys, 1) << "Only one press may count until the scene calls `stay`";
    home->stay();
    back();
    EXPECT_EQ(home->backKeys, 2);
}

/// Calls `open` in its own `init`.
template <class Base>
struct Opening : Made<Opening<Base>, Base> {
    bool init(const std::function<void()>& open) {
        if (!Base::init()) return false;
        // Runs while the new scene is still being built, before it is handed to the director. The
        // running scene is still the old one, which is about to go, so a popup must not end up
        // there.
        open();
        return true;
    }
};

TEST_F(PopupTest, WhatIsOpenedLandsOnTheSceneThatStays) {
    using Open = std::function<void()>;
    const auto fadeTo = [](const ref<Scene>& next) {
        // The fade lasts one second. The wait of 0.3 below falls into the middle of it, and the
        // wait of 1.5 after opening outlasts it.
        director().replaceScene(FadeTransition::create(1.f, next));
    };
    // The order matters, because each moment starts from the scene that the one before has left.
    // "On a plain scene" opens nothing but the popup and relies on the plain scene from the entry
    // above it.
    const std::pair<const char*, std::function<void(const Open&)>> moments[] = {
        {"on a scene that stays", [](const Open& open) { open(); }},
        {"right after the change was asked for",
         [&](const Open& open) { fadeTo(Scene::with<Home>()), open(); }},
        {"during a transition", [&](const Open& open) { fadeTo(Scene::with<Home>()), wait(0.3), open(); }},
        {"from a scene's init", [&](const Open& open) { fadeTo(Scene::with<Opening<BaseScene>>(open)); }},
        {"from a plain scene's init", [&](const Open& open) { fadeTo(Scene::with<Opening<Layer>>(open)); }},
        {"on a plain scene", [](const Open& open) { open(); }},
        {"while a pushed scene leaves",
         [&](const Open& open) {
             // The pop is asked for and the popup opened in the same frame, while the pushed scene
             // is still there but will not stay.
             director().pushScene(Scene::with<Home>()), frame(), director().popScene(), open();
         }},
    };
    int answers = 0;
    // Takes whatever arguments come, since an alert passes the index of its button and the other
    // popups pass nothing.
    const auto count = [&](auto...) { ++answers; };
    const Open kinds[] = {[&] { AlertView::showMessageBox("しらせ", "おわり", count); },
                          [&] { CoinGetPopup::create("コイン", "もらった")->show(count); },
                          [&] { HowToGetCutin::create()->show(count); }};
    // Tries all 21 pairs of seven moments and three kinds of popup.
    for (const auto& [when, openAt] : moments) {
        for (const Open& open : kinds) {
            SCOPED_TRACE(when);
            openAt(open);
            wait(1.5);
            tap("OK");
            wait(0.5);
            // Zero would mean that the popup was lost with a leaving scene. The exchange also
            // resets the counter for the next pair.
            EXPECT_EQ(std::exchange(answers, 0), 1);
        }
    }
}

TEST_F(PopupTest, APopupWithoutASceneIsAnError) {
    director().clear();
    expectError("no scene to open on");
    EXPECT_EQ(AlertView::showMessageBox("しらせ", "おわり"), nullptr);
}

TEST_F(PopupTest, OnlyWhatIsInTheRunningSceneHoldsTheBackKey) {
    // Looks up the front layer anew on each call, because the test pushes and replaces scenes. The
    // cast holds only while every scene shown here is built with `Home`.
    const auto backKeyWorks = [&] {
        auto& scene = static_cast<Home&>(*director().runningScene()->children().front());
        const int before = scene.backKeys;
        back();
        return scene.backKeys == before + 1;
    };
    // The reference keeps the popup alive after it has closed, so the back key has to depend on
    // being in the scene and not on being alive.
    const ref<CoinGetPopup> kept = show(CoinGetPopup::create("コイン", "もらった"));
    kept->closeAlert();
    EXPECT_TRUE(kept->isClosing());
    wait(0.5);
    EXPECT_TRUE(backKeyWorks()) << "a closed popup must not block it, even while a ref is held";

    show(CoinGetPopup::create("コイン", "もらった"));
    events::showHud.send();
    director().pushScene(Scene::with<Home>());
    frame();
    // The popup and the overlay belong to the scene below. Neither may hold the key of the scene
    // on top.
    EXPECT_TRUE(backKeyWorks()) << "pushed over a popup and the overlay";
    events::hideHud.send();
    director().popScene();
    back();
    wait(0.5);
    EXPECT_FALSE(sees("もらった"));
    // This `Home` took a press at the start of the test and `stay` was not called, so its key must
    // also have been armed again by now.
    EXPECT_TRUE(backKeyWorks()) << "back from the pushed scene";

    events::showHud.send();
    show(Scene::with<Home>());
    EXPECT_TRUE(backKeyWorks()) << "replaced under the overlay";
}

TEST_F(PopupTest, APopupGoesEvenWhenItsAnswerFails) {
    struct Report : Made<Report, PopupBaseLayer> {
        // Throws after the callback has thrown as well. Both errors are expected, so the first
        // failure may skip neither this step nor the removal of the popup.
        void didCloseAlert() override { throw std::runtime_error("the report failed"); }
    };
    expectError("the answer failed");
    expectError("the report failed");
    const ref<Report> popup = Report::create();
    popup->show([] { throw std::runtime_error("the answer failed"); });
    wait(0.5);
    back();
    wait(0.5);
    EXPECT_FALSE(popup->isRunning()) << "the popup still blocks the screen";
}

TEST_F(PopupTest, SeveralFingersAtOnceDoOneThing) {
    int opened = 0;
    const Vec2 buttons[] = {{200, 300}, {600, 300}};
    for (const Vec2 at : buttons) {
        // Each button gets a layer of its own, so no common parent can sort out the two fingers.
        kit::okButton(kit::add(home, Layer::create(), {}), at, [&] {
            ++opened;
            CoinGetPopup::create("コイン", "もらった")->show();
        });
    }
    for (const int finger : {0, 1}) robot::press(finger, buttons[finger]);
    // Both fingers are down before either lifts. The first lift opens a popup, and the second must
    // then do nothing, although its button was pressed before the popup came.
    for (const int finger : {0, 1}) robot::lift(finger, buttons[finger]);
    EXPECT_EQ(opened, 1) << "a button that was held down works behind the popup";
    // Closes the popup, which would otherwise keep the fingers from the toggle.
    back();
    wait(0.5);

    const ref<MenuToggleSprite> toggle = show(MenuToggleSprite::create());
    toggle->setPosition(426, 568);
    int changes = 0;
    toggle->setCallback([&](bool) { ++changes; });
    for (const int finger : {0, 1, 2}) robot::press(finger, toggle->position());
    for (const int finger : {0, 1, 2}) robot::lift(finger, toggle->position());
    // The calls are counted because three flips would leave the toggle in the same state as one.
    EXPECT_EQ(changes, 1);
}

TEST_F(PopupTest, ButtonsFireOnceUntilTheyAreArmedAgain) {
    int taps = 0;
    MenuItemFile* const button = kit::okButton(home, {426, 568}, [&] { ++taps; });
    tap("OK");
    tap("OK");
    EXPECT_EQ(taps, 1);
    // A button disarms itself when it fires, so the second tap above was lost. This arms it for
    // one more.
    button->enableTappedFlag();
    tap("OK");
    EXPECT_EQ(taps, 2);
    button->setAllowContinuousTap(true);
    button->enableTappedFlag();
    tap("OK");
    // With continuous taps allowed, both taps count without arming in between: 2 + 2 = 4.
    tap("OK");
    EXPECT_EQ(taps, 4);
}

}  // namespace
}  // namespace dov
