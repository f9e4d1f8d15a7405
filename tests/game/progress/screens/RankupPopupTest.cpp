/*
 * Checks the popup for a new rank, both opened alone and met at home after experience was gained.
 * The fixture's open shows it for a chosen rank, while other tests raise the experience and wait
 * for the popup to appear by itself. They cover its place in the queue of popups, the goods it
 * presents, its reward and its sound.
 */
#include "game/progress/screens/RankupPopup.h"

#include "engine/audio/Audio.h"
#include "engine/event/InputRouter.h"
#include "game/progress/Events.h"
#include "game/progress/screens/RankupIconSprite.h"
#include "game/ui/AlertView.h"
#include "tests/support/AtHome.h"
#include "tests/support/Gallery.h"

namespace dov {
namespace {

constexpr const char* ribbon = "common_bonuspopup_levelup_title_label.png";
constexpr const char* next = "common_bonuspopup_btn_next.png";
constexpr const char* previous = "common_bonuspopup_btn_prev.png";

class RankUp : public tests::AtHome {
  protected:
    RankUp() { preparedPlayer::load("early"); }
    void open(int rank) {
        show(RankupPopup::create(rank));
        wait(1.6);
    }
    /// Whether the text is shown while a finger touches the picture, and gone after that.
    bool explains(const char* picture, const char* text) {
        // The picture must be on the screen, as value() throws otherwise.
        const Vec2 at = robot::find(picture).value().at;
        InputRouter::get().touchBegan(0, at);
        // A frame has to pass after the touch and again after its end, so that the screen can
        // follow. A text that stands there permanently fails, because it is still seen at the end.
        frame();
        const bool wasSeen = sees(text);
        InputRouter::get().touchEnded(0, at);
        frame();
        return wasSeen && !sees(text);
    }
};

TEST_F(RankUp, ThreeRanksComeOneAfterTheOtherAndEachPaysOnce) {
    goHome();
    int dia = player().getDiamond();
    // One gain crosses ranks 4, 5 and 6 together. The extra point is what must remain in the gauge
    // at the end.
    player().increaseExp(UserData::getNeedExp(6) - player().getExp() + 1);
    for (const int rank : {4, 5, 6}) {
        ASSERT_TRUE(until([&] { return player().getRank() == rank; }));
        wait(4);
        back();
        wait(0.5);
        EXPECT_EQ(player().getRank(), rank) << "the next rank must wait until the popup has closed";
        EXPECT_EQ(all<RankupPopup>().size(), 1U);
        EXPECT_TRUE(sees(ribbon));
        // The second tap must neither pay this rank again nor close the popup of the next one.
        ASSERT_TRUE(robot::tapTwice("OK"));
        dia += UserData::getRankTable(rank).rewardDia;
    }
    wait(3);
    EXPECT_EQ(player().getDiamond(), dia);
    press("home_header_btn_expand.png");
    EXPECT_TRUE(sees(std::to_string(dia)));
    EXPECT_EQ(player().getExpInGage(), 1);
    // The question whether to quit appears only if no popup is left to take the key.
    back();
    wait(0.5);
    EXPECT_TRUE(sees("アプリの終了"));
}

TEST_F(RankUp, TheBackKeyAnswersNothingBehindItWhicheverOpenedFirst) {
    goHome();
    AlertView::showMessageBox("earlier", "");
    player().increaseExp(UserData::getNeedExp(4) - player().getExp());
    ASSERT_TRUE(until([&] { return sees(ribbon); }));
    back();
    AlertView::showMessageBox("later", "");
    back();
    wait(1);
    // Both presses of the back key were swallowed by the rank popup, although one box opened
    // before it and one after.
    EXPECT_EQ(all<AlertView>().size(), 2U);
    press("OK");
    back();
    wait(0.5);
    EXPECT_FALSE(sees("later"));
    EXPECT_TRUE(sees("earlier"));
}

TEST_F(RankUp, NewGoodsStandThreeToAPageAndNameTheirShop) {
    open(16);
    EXPECT_FALSE(sees(previous));
    EXPECT_TRUE(explains("illust_food_s_507.png", "食材ショップで買えるようになったよ"));
    EXPECT_TRUE(explains("illust_food_s_1040.png", "レシピショップで"));
    EXPECT_TRUE(explains("illust_hunt_s_9.png", "ハントアイテムショップで"));
    // This touch also turns the page, which the checks below rely on.
    EXPECT_FALSE(explains(next, "で買える")) << "the next page's icon lies under the arrow";
    wait(1);
    EXPECT_TRUE(explains("illust_cooking_s_2.png", "調理器具ショップで"));
    EXPECT_FALSE(sees(next));

    // The drag begins on an icon, so it must turn the page back without leaving that icon's text
    // behind.
    drag(robot::find("illust_cooking_s_2.png").value().at, {640, 410});
    wait(1);
    EXPECT_TRUE(sees("illust_food_s_507.png"));
    EXPECT_FALSE(sees("で買える"));
}

TEST_F(RankUp, PlaysItsJingleAndSharesItsRank) {
    const char* const jingle = "sounds/1005_jingle_lvup.mp3";
    // Plays from earlier tests may already be counted, so only the difference is compared.
    const int before = audio::playCount(jingle);
    open(16);
    tap("シェア");
    wait(1);

    EXPECT_EQ(audio::playCount(jingle), before + 1);
    EXPECT_EQ(timesAsked("ランクが16に"), 1);
}

TEST_F(RankUp, TheMusicWaitsForIt) {
    goHome();
    // Without this, the silence checked below could simply mean that no music was on at all.
    ASSERT_TRUE(audio::isMusicHeard());
    player().increaseExp(UserData::getNeedExp(4) - player().getExp());
    ASSERT_TRUE(until([&] { return sees(ribbon); }));
    wait(4);
    EXPECT_FALSE(audio::isMusicHeard());
    press("OK");
    EXPECT_TRUE(audio::isMusicHeard());
}

TEST_F(RankUp, GoodsOfWorldModeAreShownOnlyInIt) {
    for (const int isOn : {0, 1}) {
        player().setValueForKey("world_mode_flag", isOn);
        open(40);
        EXPECT_TRUE(sees("10")) << "the reward in dia";
        // The flag doubles as the expected number: no goods when it is 0 and one when it is 1.
        EXPECT_EQ(std::ssize(all<RankupIconSprite>()), isOn);
        EXPECT_FALSE(sees(next));
        press("OK");
    }
}

GALLERY("rankup_goods", [] { return RankupPopup::create(18); })
GALLERY("rankup_tooltip", [] {
    const ref<RankupPopup> card = RankupPopup::create(6);
    // Nobody touches the card in a picture, so the event stands in for the finger, after a delay
    // that lets the card come in.
    card->run(sequence(delay(1.4f), call([] { events::showTooltip.send({0}); })));
    return card;
})
GALLERY("rankup_last", [] {
    // Must be set before the popup is created, as its goods depend on the mode.
    UserData::getInstance()->changeWorldModeFlag(true);
    return RankupPopup::create(50);
})

}  // namespace
}  // namespace dov
