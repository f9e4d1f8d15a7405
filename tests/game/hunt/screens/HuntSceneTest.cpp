/*
 * Plays hunts on screen the way a player would and checks what ends up in the save: food, hunt
 * records, recipes, redcows and the tutorial's step. A test opens a scene with a chosen outcome,
 * moves it on by tapping until a known text or picture shows, and then reads the stored values,
 * often before the matching card is closed, because paying must come before telling. The gallery
 * entries build single scenes for viewing. Some tests go through the data of every place instead,
 * so a new place is covered without a new test.
 */
#include "desktop/PreparedPlayer.h"
#include "engine/audio/Audio.h"
#include "engine/base/Format.h"
#include "engine/text/Fonts.h"
#include "game/app/Events.h"
#include "game/chase/screens/ChaseRun.h"
#include "game/core/UserData.h"
#include "game/event/screens/VegetableGetPopup.h"
#include "game/hunt/HuntRecord.h"
#include "game/hunt/HuntTarget.h"
#include "game/hunt/MapManager.h"
#include "game/hunt/screens/FarmerWorld.h"
#include "game/hunt/screens/HuntSoloScene.h"
#include "game/hunt/screens/VidazoWorld.h"
#include "game/progress/AchievementManager.h"
#include "game/restaurant/RecipeManager.h"
#include "game/ui/Events.h"
#include "game/ui/Routes.h"
#include "tests/support/Gallery.h"
#include "tests/support/GameTest.h"
#include "tests/support/ThePlayer.h"

namespace dov {
namespace {

using Hunts = HuntEventManager;

// The gallery receives functions, not scenes, so a scene is built when its function is called.
GALLERY("hunt", [] { return HuntSoloScene::createScene(1, Hunts::hunting); })
GALLERY("vegetable_get_with_bonus", [] {
    // The numbers in the two texts belong together: 5 basic and 3 bonus make the 8 of the message.
    return VegetableGetPopup::create(501, "食材GET！", "ベジじぃに食材をもらった！\nにんじんを8個GETした!",
                                     "\n（基本5個+3個ボーナス）");
})
GALLERY("slaughter",
        [] { return routes::slaughter(Hunts::getInstance()->getRewardHunting(1, Hunts::hunting, false)); })

/// The first place has pheasants (food 1) and carrots (food 501); the player has five of each.
class Hunt : public GameTest {
  protected:
    static constexpr Vec2 anywhere{520, 700};  // no building of the home is here

    // GoogleTest builds a new fixture for each test, so each one starts from this save again. Sums
    // such as 5 + 4 below count on its five pheasants and five carrots.
    Hunt() { preparedPlayer::load("early"); }
    // The caller fixes the outcome, so the amounts expected below don't depend on chance.
    void begin(int place, Hunts::HuntEventType outcome) { show(HuntSoloScene::createScene(place, outcome)); }
    /// Taps like an impatient player, who also tries the back key.
    [[nodiscard]] bool tapUntil(const std::string& wanted) {
        // Looks before it taps, so nothing is tapped once the wanted text is there. The 200 rounds
        // wait 20 seconds in all, after which a scene that is stuck fails instead of hanging.
        for (int i = 0; i < 200 && !sees(wanted); ++i) {
            tap(anywhere);
            back();
            wait(0.1);
        }
        // Looks again after half a second: a text that merely flashed by counts as not reached.
        wait(0.5);
        return sees(wanted);
    }
    /// Waits for a button on a card, which opens step by step, and taps it twice unless the first tap leads
    /// away.
    void press(const std::string& button) {
        // A fatal assertion leaves only press() and not the test that called it, so the test runs
        // on after a missing button.
        ASSERT_TRUE(until([&] { return sees(button); }, 20)) << button;
        wait(1.5);
        // The place is remembered before the first tap, since the button may be gone by the second
        // one.
        const Vec2 at = robot::find(button)->at;
        const std::string scene = robot::scene();
        tap(at);
        // In a new scene the second tap would hit whatever lies at this place there, so it is left
        // out.
        if (robot::scene() == scene) tap(at);
        wait(0.3);
    }
    // Finds the first node of the given class in the running scene, or null if there is none.
    template <class Figure>
    static Figure* onStage() {
        Figure* found = nullptr;
        // The callback can't stop the walk, so its check of found keeps later matches from
        // replacing the first.
        director().runningScene()->forEachBelow([&](Node& node) {
            if (!found) found = dynamic_cast<Figure*>(&node);
        });
        return found;
    }
};

TEST_F(Hunt, AQuickHuntPaysOnceBeforeTheCatchIsShown) {
    begin(1, Hunts::hunting);
    ASSERT_TRUE(tapUntil("hunt_event_btn_bg.png"));
    EXPECT_FALSE(sees("hunt_event_icon_king.png"));
    tap("すばやく");
    // Five from the save and a catch of four make nine, already stored while the card still waits
    // for its OK.
    EXPECT_EQ(stockOf(1), 5 + 4);
    press("OK");
    EXPECT_TRUE(reaches("HomeScene"));
    // press() may tap OK twice, so a catch that was paid again on closing would show here as more
    // than nine.
    EXPECT_EQ(stockOf(1), 5 + 4);
    EXPECT_EQ(HuntRecord::getHuntRecordCount(1), 2);
}

TEST_F(Hunt, AKingSizeAnimalWearsItsBadgeAndBringsMore) {
    begin(1, Hunts::bigHunting);
    ASSERT_TRUE(tapUntil("hunt_event_btn_bg.png"));
    EXPECT_TRUE(sees("hunt_event_icon_king.png"));
    tap("すばやく");
    press("OK");
    // The same place brings 4 for an ordinary animal; the big one adds 5 more, which makes 14 with
    // the five from the save.
    EXPECT_EQ(stockOf(1), 5 + 4 + 5);
    EXPECT_TRUE(HuntRecord::didGetBigTarget(1));
}

TEST_F(Hunt, TheFirstHuntExplainsBothMethodsAndItsCatchMustBeButchered) {
    preparedPlayer::apply("tools 3 0");
    preparedPlayer::apply("value tutorialStatus 2");
    begin(3, Hunts::hunting);
    // Taps without the back key, unlike tapUntil().
    for (int i = 0; i < 200 && !sees("hunt_event_btn_bg.png"); ++i) tap(anywhere), wait(0.1);
    // The explanation has to be closed before a method can be chosen.
    press("OK");
    tap("すばやく");
    EXPECT_EQ(player().getTutorialStatus(), 3) << "the tutorial's step is stored with the catch";
    EXPECT_TRUE(until([&] { return sees("さっそく解体へ"); }, 10));
}

// Follows a careful hunt into the chase: the achievement counts it on entering, while the stock
// stays at five because nothing has been caught yet.
TEST_F(Hunt, ACarefulHuntIsCountedAndLeavesThePayingToTheChase) {
    begin(1, Hunts::bigHunting);
    ASSERT_TRUE(tapUntil("hunt_event_btn_bg.png"));
    tap("じっくり");
    ASSERT_TRUE(reaches("HuntGameChaseScene"));
    EXPECT_EQ(AchievementManager::getInstance()->getAchievementData("hunt_minigame_count")->getCurrentCount(),
              1);
    EXPECT_EQ(stockOf(1), 5);
    // Ends the chase at once by reporting the catch, so the test needn't play it.
    the<ChaseRun>().onCaught();
    await("解体をスキップ");
    // The size was chosen in begin(), two scenes earlier, and has to travel through the chase to
    // be recorded here.
    EXPECT_TRUE(HuntRecord::didGetBigTarget(1)) << "the catch must be recorded as a big one";
}

TEST_F(Hunt, AMessageOrACardOfSomebodyElseDoesNotEndIt) {
    begin(1, Hunts::hunting);
    // These events are broadcast, so the hunt hears them too. It must ignore an alert with a
    // foreign id and the closing of a popup that it didn't open.
    events::alertCallback.send({9999, 0});
    events::bonusPopupClosed.send();
    wait(1);
    EXPECT_EQ(robot::scene(), "HuntSoloScene");
}

TEST_F(Hunt, ATapBeforeTheDogHasSpokenLeavesTheBoxEmpty) {
    begin(1, Hunts::hunting);
    tap(anywhere);
    // Leaves time for a line to appear, so that an empty box means something.
    wait(0.6);
    EXPECT_FALSE(sees("てんちょー"));
}

TEST_F(Hunt, TheFarmerGivesVegetablesAndTheSecondTimeARedcow) {
    // Read once before both visits, so the sums below measure the gain over the two of them.
    const int redcows = player().getRedcow();
    for (const int visit : {1, 2}) {
        begin(1, Hunts::vegetable1);
        ASSERT_TRUE(tapUntil("ほれ、にんじんじゃ"));
        // Each visit adds five carrots: 5 + 5 * 1 = 10 after the first, 5 + 5 * 2 = 15 after the
        // second.
        EXPECT_EQ(stockOf(501), 5 + 5 * visit) << "the vegetables are stored before he announces them";
        tap(anywhere);
        tap(anywhere);
        press("OK");
        EXPECT_EQ(stockOf(501), 5 + 5 * visit);
        if (visit == 2) {
            EXPECT_EQ(player().getRedcow(), redcows + 1) << "the redcow is paid before he announces it";
            wait(3);
            tap(anywhere);
            tap(anywhere);
            EXPECT_TRUE(sees("レッドカウをGET！"));
            press("OK");
        }
        EXPECT_TRUE(reaches("HomeScene"));
        // The first visit adds 1 - 1 = 0 redcows and the second 2 - 1 = 1, so this also shows that
        // closing the card doesn't pay again.
        EXPECT_EQ(player().getRedcow(), redcows + visit - 1);
    }
}

TEST_F(Hunt, TheVisitorGivesHisRecipeWhateverTheAnswerAndThenFood) {
    preparedPlayer::apply("value tutorialStatus 13");
    begin(2, Hunts::rareEvent);
    ASSERT_TRUE(tapUntil("両方"));
    EXPECT_TRUE(RecipeManager::getInstance()->hasRecipe(9)) << "the recipe is stored before the talk";
    // The step moves from 13 to 14 together with the recipe, before any answer is given.
    EXPECT_EQ(player().getTutorialStatus(), 14);
    // Picks the wrong answer on purpose: the recipe must come all the same.
    tap("右");
    EXPECT_TRUE(sees("かたっぽだけじゃ"));
    for (int i = 0; i < 200 && !sees("レシピをGET"); ++i) tap(anywhere), wait(0.1);
    EXPECT_TRUE(sees("レシピをGET"));
    ASSERT_TRUE(tapUntil("home_btn_hunt.png"));
    // The first visit brings the recipe instead of food; the eight pieces come with the second,
    // when the recipe is already owned.
    EXPECT_EQ(stockOf(504), 0);

    begin(2, Hunts::rareEvent);
    ASSERT_TRUE(tapUntil("home_btn_hunt.png"));
    EXPECT_EQ(stockOf(504), 8);
}

TEST_F(Hunt, OnlyAWrongAnswerAngersTheVisitor) {
    for (const auto& [reply, isWrong] : {std::pair{"両方", false}, {"右", true}}) {
        RecipeManager::getInstance()->removeRecipe(9);  // he asks only players without his recipe
        begin(2, Hunts::rareEvent);
        ASSERT_TRUE(tapUntil("両方"));
        tap(reply);
        // Compares two booleans, so one line checks both directions: the wrong answer must anger
        // him and the right one must not.
        EXPECT_EQ(onStage<Vidazo>()->getCurrentLabel() == "bad", isWrong) << reply;
    }
}

TEST_F(Hunt, AbroadTheFarmerAndTheVisitorAreDressedForIt) {
    // The two neighbouring places lie on either side of the change: 15 still has the ordinary
    // figures, 16 has those dressed for abroad.
    for (const int place : {15, 16}) {
        begin(place, Hunts::vegetable2);
        ASSERT_TRUE(tapUntil("ベジじぃ"));
        EXPECT_EQ(onStage<FarmerWorld>() != nullptr, place == 16);
        begin(place, Hunts::rareEvent);
        ASSERT_TRUE(tapUntil("カタギ"));
        EXPECT_EQ(onStage<VidazoWorld>() != nullptr, place == 16);
    }
}

// Walks through the talks as data, without a scene. For each place that makes four walks: the
// first and the later talk, each with both answers.
TEST_F(Hunt, EveryTalkOfTheVisitorEndsWhateverIsAnswered) {
    for (const MapData* place : MapManager::getInstance()->getAllResources()) {
        const RareHuntEvent& event = *Hunts::getInstance()->getRareEvent(place->getId());
        for (const int id : {event.getTextDataIdFirst(), event.getTextDataId()}) {
            for (const int answer : {0, 1}) {
                HuntEventTextDataManager talk(id);
                const EventTextData* page = talk.getCurrentPageData();
                // The limit of 30 pages makes a talk that runs in circles fail below instead of
                // hanging. A missing page ends the walk too.
                for (int i = 0; i < 30 && page && !page->isEnd; ++i, page = talk.getCurrentPageData()) {
                    // A page with a question is left through the chosen answer; the same answer is
                    // given to each question of a walk.
                    if (page->hasSelection) {
                        talk.setPage(page->selections[answer].nextPage);
                    } else {
                        talk.proceedPage();
                    }
                }
                ASSERT_TRUE(page && page->isEnd) << "talk " << id;
                // Going on from the last page must stay on it, which the comparison of pointers
                // shows.
                talk.proceedPage();
                EXPECT_EQ(talk.getCurrentPageData(), page);
            }
        }
    }
}

TEST_F(Hunt, EveryPlaceCanBeHuntedAndEveryCatchButchered) {
    preparedPlayer::apply("tools 1..16 0");
    for (const MapData* place : MapManager::getInstance()->getAllResources()) {
        const int id = place->getId();
        // Adds the place to the message of any failure inside this round.
        SCOPED_TRACE(id);
        // Odd places get an ordinary animal and even ones a big one, so both kinds are met without
        // hunting everywhere twice.
        begin(id, id % 2 ? Hunts::hunting : Hunts::bigHunting);
        ASSERT_TRUE(tapUntil("hunt_event_btn_bg.png"));
        // Opens the slaughter directly with a reward of its own, so the hunt above only has to
        // reach the choice of methods.
        show(routes::slaughter(Hunts::getInstance()->getRewardHunting(id, Hunts::hunting, true)));
        ASSERT_TRUE(tapUntil("綺麗に捌けました"));
    }
}

TEST_F(Hunt, AFirstCatchIsButcheredInTheDarkAndBringsItsRecipe) {
    preparedPlayer::apply("tools 3 0");
    const ref<HuntRewardData> reward = Hunts::getInstance()->getRewardHunting(3, Hunts::hunting, false);
    // Taken before the slaughter, to show at the end that butchering adds no meat.
    const int meat = stockOf(reward->getItemId());
    show(routes::slaughter(reward));
    ASSERT_TRUE(tapUntil("※自主規制中"));
    EXPECT_FALSE(sees("の解体"));
    ASSERT_TRUE(tapUntil("talk_slaughter_desk.png"));
    EXPECT_TRUE(sees("の解体"));
    // The cover and its string have to be gone once the desk is shown.
    EXPECT_FALSE(sees("※自主規制中") || sees("talk_slaughter_string.png"));
    // Exactly one play: a second cut on the same sound would raise the count.
    EXPECT_EQ(audio::playCount("sounds/10009_se_middle_slaughter.mp3"), 1);
    ASSERT_TRUE(tapUntil("綺麗に捌けました"));
    press("OK");
    press("OK");
    EXPECT_TRUE(sees(RecipeManager::getInstance()->getRecipe(reward->getRewardRecipeId())->getName()));
    ASSERT_TRUE(tapUntil("home_btn_hunt.png"));
    EXPECT_EQ(stockOf(reward->getItemId()), meat);
}

TEST_F(Hunt, ASkippedSlaughterStillTellsWhatWasPickedUp) {
    show(routes::slaughter(
        Hunts::getInstance()->getRewardChase(1, Hunts::hunting, true, Hunts::solo, {501, 2, 0})));
    // Two cards follow the skipped slaughter: the first OK leads to the items picked up in the
    // chase, the second leads home.
    press("スキップ");
    press("OK");
    EXPECT_TRUE(sees("拾ったアイテム"));
    press("OK");
    EXPECT_TRUE(reaches("HomeScene"));
}

// A bitmap font holds only the letters drawn into it, so each new cry has to be checked against
// the font that shows it. The two cries use different fonts.
TEST_F(Hunt, TheAnimalsVoicesHaveAllTheirLetters) {
    for (const MapData* place : MapManager::getInstance()->getAllResources()) {
        const HuntTarget& animal = *Hunts::getInstance()->getHuntTarget(place->getId());
        EXPECT_TRUE(fonts::covers("fonts/animalVoice.fnt", animal.getAppearComment())) << animal.getName();
        EXPECT_TRUE(fonts::covers("fonts/slaughterVoice.fnt", animal.getSlaughterComment()))
            << animal.getName();
    }
}

}  // namespace
}  // namespace dov
