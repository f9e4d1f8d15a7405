/*
 * Plays through the restaurant's kitchen as a player would and checks the managers behind it. The
 * gallery entries build single views for display, while the tests open the kitchen with enter, act
 * by taps and texts, and then read the screen as well as FoodManager, StoveManager and the
 * player's purse. The helpers at the top reach into the same shared managers, so a dish started by
 * cook appears in the scene without any popup. Waits are part of the checks, since popups, flights
 * and cooking all take their time.
 */
#include <algorithm>

#include "desktop/PreparedPlayer.h"
#include "engine/base/Format.h"
#include "engine/java/Java.h"
#include "game/app/TipsManager.h"
#include "game/core/Events.h"
#include "game/core/FoodManager.h"
#include "game/core/UserData.h"
#include "game/progress/TutorialManager.h"
#include "game/restaurant/CookingItemManager.h"
#include "game/restaurant/Events.h"
#include "game/restaurant/RecipeManager.h"
#include "game/restaurant/StoveManager.h"
#include "game/restaurant/screens/CookingBadgeSprite.h"
#include "game/restaurant/screens/CookingHowToGetFoodsCutin.h"
#include "game/restaurant/screens/kitchen/RecipeDetailPopup.h"
#include "game/restaurant/screens/kitchen/RecipePopup.h"
#include "game/services/AdManager.h"
#include "game/services/Events.h"
#include "game/ui/Routes.h"
#include "tests/support/Gallery.h"
#include "tests/support/GameTest.h"
#include "tests/support/ThePlayer.h"

namespace dov {
namespace {

constexpr int pheasant = 1;
constexpr int soup = 1001;     // two pheasants, boiled for a minute
constexpr int carrots = 1004;  // boiled, and never cooked before
const char* const nextArrow = "images/pagecontrol_btn_next.png";
// Stoves are tapped by position, so these two points must follow the layout. They lie 200 apart in
// x on the same row.
constexpr Vec2 firstStove{226, 520};
constexpr Vec2 secondStove{426, 520};

// The lookup is dereferenced unchecked, so the id must exist.
Foods& food(int id) { return *FoodManager::getInstance()->getFood(id); }
// The index counts from 0 among the stoves for boiling, so dishes of other genres never meet these
// helpers.
Stove& stove(int index) { return *StoveManager::getInstance()->getStoves(CookingGenre::boil)[index]; }
// Starts the dish directly on the stove, past chooser and detail popup. With isDone it is
// completed at once, which leaves it waiting to be collected.
void cook(int index, int dish, bool isDone) {
    stove(index).startCooking(food(dish));
    if (isDone) stove(index).getCooking()->quickComplete();
}

/// Loads a player once, although the gallery creates each entry twice.
void become(const char* name) {
    // A rank above 1 is taken as the sign that a player is already loaded.
    if (player().getRank() > 1) return;
    preparedPlayer::load(name);
    // Leaves the mark for new recipes on the genre other alone, so that a test can tell which
    // marks its own steps set or clear.
    for (const CookingGenre genre : cookingGenres)
        RecipeManager::setNewRecipeFlag(genre, genre == CookingGenre::other);
}
ref<Node> kitchen() { return routes::restaurant(routes::Tab::cooking); }
template <class Measure>
Foods& dishWithMost(Measure measure) {
    // The measure may be a member function or a lambda, as the projection is invoked on each Foods
    // pointer. Among equals the first dish wins, and the list must not be empty.
    return *std::ranges::max(FoodManager::getInstance()->getAllDishes(), {}, measure);
}

// The comma makes the player load before the scene is built from his data.
GALLERY("kitchen_new", [] { return become("early"), kitchen(); })
GALLERY("kitchen_busy", [] {
    // Two finished dishes and one that still cooks show both states in one picture. The slot level
    // is raised before the stove with index 4 is used.
    become("late");
    preparedPlayer::apply("value cooking_slot_1_level 3");
    preparedPlayer::apply("value last_seen_tips_rank 0");
    cook(0, 1006, true);
    cook(1, soup, false);
    cook(4, soup, true);
    return kitchen();
})
GALLERY("recipe_chooser", [] { return become("late"), RecipePopup::create(stove(0)); })
GALLERY("recipe_detail", [] { return become("late"), RecipeDetailPopup::create(food(1006), stove(0)); })
GALLERY("recipe_detail_dearest_and_short", [] {
    preparedPlayer::apply("cookware 1..4 4");
    return RecipeDetailPopup::create(dishWithMost(&Foods::getCoinServe), stove(0));
})
GALLERY("how_to_get_foods", [] {
    return CookingHowToGetFoodsCutin::create(
        dishWithMost([](Foods* dish) { return dish->getStuffs().size(); }).getStuffs());
})

class KitchenTest : public GameTest {
  protected:
    // The tests count from what this player owns: 30 dia, 2000 coins and five pheasants.
    KitchenTest() { become("early"); }
    void enter() {
        show(kitchen());
        wait(0.1);
    }
    /// Taps twice, because a second tap must have no effect, and waits until the popups have moved.
    void press(const std::string& text) {
        // A missing text fails the test but does not stop it, and the text is printed to tell
        // which press went wrong.
        EXPECT_TRUE(robot::tapTwice(text)) << text;
        wait(0.4);
    }
    // Goes from the stove through the chooser to the dish, and leaves the detail popup open for
    // the caller to start or buy.
    void choose(const std::string& dish, Vec2 onStove = firstStove) {
        tap(onStove);
        wait(0.4);
        press(dish);
    }
};

TEST_F(KitchenTest, ADishIsCookedCollectedAndItsStoveFreedAfterTheFlight) {
    enter();
    choose("キジ汁");
    press("調理開始！");
    EXPECT_FALSE(sees("どの料理"));
    // The soup takes two of the five pheasants. A second tap that started another one would leave
    // 1.
    EXPECT_EQ(food(pheasant).getOwnNum(), 3);
    // Three seconds are left at this point, so the limit of 4 below is enough for the dish to
    // finish.
    EXPECT_TRUE(until([this] { return sees("00:00:03"); }, 60));
    tap(firstStove);
    EXPECT_FALSE(stove(0).getIsEmpty()) << "Not done yet";

    EXPECT_TRUE(until([this] { return sees("完成！"); }, 4));
    EXPECT_FALSE(sees("すぐに完成"));
    tap(firstStove);
    // The second tap arrives while the dish still flies. It must neither collect again nor open
    // the chooser, which is checked after 0.4 seconds and allowed only after the further 0.5.
    tap(firstStove);
    wait(0.4);
    EXPECT_EQ(food(soup).getOwnNum(), 2);
    EXPECT_FALSE(sees("どの料理"));
    wait(0.5);
    tap(firstStove);
    wait(0.4);
    EXPECT_TRUE(sees("どの料理"));
}

TEST_F(KitchenTest, ADishGoesOntoTheTappedStoveAndTheFooterCountsItWhileItIsDone) {
    // Walks the whole running scene and lets later badges overwrite earlier ones. Without any
    // badge the count is 0.
    const auto counted = [] {
        int count = 0;  // the last badge is the footer's
        director().runningScene()->forEachBelow([&](Node& node) {
            if (auto* const badge = dynamic_cast<CookingBadgeSprite*>(&node)) count = badge->getNum();
        });
        return count;
    };
    enter();
    choose("キジ汁", secondStove);
    press("調理開始！");
    EXPECT_TRUE(stove(0).getIsEmpty());
    EXPECT_EQ(counted(), 0);

    press("すぐに完成");
    press("はい");
    EXPECT_EQ(counted(), 1);
    // Collecting lowers the footer's count at once, so no wait stands between the tap and the
    // check.
    tap(secondStove);
    EXPECT_EQ(counted(), 0);
}

TEST_F(KitchenTest, FinishingCostsDiaOnlyWhileTheDishStillCooks) {
    cook(0, soup, false);
    enter();
    // The price is read while the dish cooks, before the purchase ends the cooking.
    const int price = stove(0).getCooking()->getShortcutTimePrice();
    press("すぐに完成");
    press("はい");
    EXPECT_TRUE(sees("完成！"));
    EXPECT_EQ(player().getDiamond(), 30 - price);

    cook(1, soup, false);
    press("すぐに完成");
    // The question stays open for 61 seconds, longer than the soup's minute. The answer then comes
    // too late to cost anything, but must still close the popup.
    wait(61);
    press("はい");
    EXPECT_EQ(player().getDiamond(), 30 - price);
    EXPECT_FALSE(sees("はい"));
}

TEST_F(KitchenTest, AVideoFinishesOnlyTheDishThatItWasWatchedForWhereverThePlayerIsByThen) {
    java::answerWith("AdmobManager", "canShowRewardVideoNative", true);
    java::answerWith("AdmobManager", "showRewardVideoNative");
    AdManager::getInstance()->setCookingShortcutEnableFreq(0);
    // Six soups are started in this test, at two pheasants each, so twenty are enough.
    preparedPlayer::apply("foods 1 20");
    cook(0, soup, false);
    const std::string stays;
    // The first round stays in the kitchen. The others leave for another genre, another tab or the
    // home screen before the video reports back.
    for (const std::string& leadsAway :
         {stays, {"cooking_tab3_label_roast.png"}, {"restaurant_footer_btn_note.png"}, {"ホーム"}}) {
        SCOPED_TRACE(leadsAway);
        cook(1, soup, false);
        // The setting belongs to one cooking, so it is repeated for every new dish.
        stove(1).getCooking()->enableRewardAdForDebug();
        enter();
        press("images/cooking_btn_time_shortcut_movie.png");
        press("見る");
        if (leadsAway != stays) tap(leadsAway), wait(1);

        // The reward is reported before the closing, and by then the view that asked for the video
        // may be gone.
        events::rewardVideoFinished.send();
        events::rewardVideoClosed.send();

        // The dish on the first stove was started earlier and must not be taken for the one with
        // the video. The waits of all four rounds add up to 6.6 seconds, so its minute cannot run
        // out by itself.
        EXPECT_FALSE(stove(0).finishedCooking());
        EXPECT_TRUE(stove(1).finishedCooking());
        EXPECT_EQ(sees("cooking_notification_complete.png"), leadsAway == stays);
        // Frees the stove for the next round.
        stove(1).cleanUp();
    }
    EXPECT_EQ(player().getDiamond(), 30);

    preparedPlayer::apply("value tutorialStatus 9");
    cook(1, soup, false);
    stove(1).getCooking()->enableRewardAdForDebug();
    enter();
    EXPECT_FALSE(sees("cooking_btn_time_shortcut_movie.png")) << "No video during the opening tutorial";
}

TEST_F(KitchenTest, DiaMakeUpForWhatIsMissingAndAreKeptWhenTheStoveRefuses) {
    // One pheasant is one short of the soup's two, so the popup offers dia in place of the normal
    // start.
    preparedPlayer::apply("foods 1 1");
    const int price = food(soup).getDiamondForComplete();
    enter();
    choose("キジ汁");
    EXPECT_FALSE(sees("調理開始！"));
    press("すぐに");
    // Occupies the stove behind the open question, so that the answer meets a stove that refuses.
    cook(0, carrots, false);
    press("はい");
    EXPECT_EQ(player().getDiamond(), 30);

    stove(0).cleanUp();
    wait(1.5);
    // The detail popup has survived the refusal, so the purchase can be repeated without choosing
    // the dish again.
    press("すぐに");
    press("はい");
    EXPECT_EQ(player().getDiamond(), 30 - price);
    EXPECT_EQ(food(pheasant).getOwnNum(), 0);
    // All three must be false: the stove is taken, and both chooser and detail popup are closed.
    EXPECT_FALSE(stove(0).getIsEmpty() || sees("どの料理") || sees("必要な食材"));
}

TEST_F(KitchenTest, ABoughtStoveBringsTheLastPageAndAnArrowPointsToFinishedDishes) {
    cook(0, soup, true);
    enter();
    EXPECT_FALSE(sees(nextArrow));
    press("images/cooking_stove_expand.png");
    press("はい");
    // The stove costs 20 of the 30 dia, and the second tap of press must not buy another.
    EXPECT_EQ(player().getDiamond(), 10);
    press("OK");
    EXPECT_TRUE(sees("images/cooking_stove_expand.png"));
    EXPECT_FALSE(sees("完成！"));
    // The finished soup lies on an earlier page, so the arrow pointing there moves. Once the
    // player has turned back, the other arrow must rest, as no finished dish lies that way.
    EXPECT_TRUE(robot::find("images/pagecontrol_btn_prev.png")->node->parent()->hasActions());
    tap("images/pagecontrol_btn_prev.png");
    wait(0.5);
    EXPECT_FALSE(robot::find(nextArrow)->node->parent()->hasActions());
}

TEST_F(KitchenTest, TheFirstOfADishIsPaidOnceAndADoubledOneFliesTwice) {
    int landings = 0;
    const Listener listener = events::tabMenuBounceStorehouse.listen([&] { ++landings; });
    preparedPlayer::apply("order 4");
    preparedPlayer::apply(format("unexplained %d", static_cast<int>(TutorialManager::doubleDish)));
    cook(0, carrots, true);
    enter();
    tap(firstStove);
    wait(1.5);
    EXPECT_TRUE(sees("-Share-"));
    press("OK");
    // press taps OK twice, so a bonus paid for each tap would show up here.
    EXPECT_EQ(player().getCoin(), 2000 + food(carrots).getCoinFirst());
    EXPECT_EQ(landings, 1);

    cook(0, soup, false);
    stove(0).getCooking()->quickComplete();
    wait(1.1);
    tap(firstStove);
    events::cookingTabTapped.send({CookingGenre::roast});  // removes the stove's view while its dishes fly
    wait(1.5);
    // One landing came from the carrots and two from the doubled soup. They must arrive although
    // their stove's view was removed in mid-flight.
    EXPECT_EQ(landings, 3);
    EXPECT_FALSE(TutorialManager::shouldShowUnlockTutorial(TutorialManager::doubleDish, true));
}

TEST_F(KitchenTest, TheChooserShowsTheNewestFirstAndRemembersItsPageForEachGenre) {
    preparedPlayer::apply("recipes 1..30");
    // The list runs from the oldest to the newest recipe, so back() is the dish expected first in
    // the chooser.
    const auto boiled = RecipeManager::getInstance()->getRecipeWithGenre(CookingGenre::boil);
    const auto seesDish = [this](const Recipe* recipe) {
        return sees(format("images/illust_food_s_%d.png", recipe->getFood()->getId()));
    };
    const auto open = [this] { tap(firstStove), wait(0.4); };
    const auto leave = [this] { back(), wait(0.4); };
    enter();
    open();
    EXPECT_TRUE(seesDish(boiled.back()));
    drag({600, 600}, {250, 600});
    wait(1);
    EXPECT_FALSE(sees("必要な食材")) << "A swipe is no tap";
    leave();

    tap("images/cooking_tab4_label_roast.png");
    // Opening a genre's tab clears its own mark and leaves those of the others.
    EXPECT_FALSE(RecipeManager::hasNewRecipe(CookingGenre::roast));
    EXPECT_TRUE(RecipeManager::hasNewRecipe(CookingGenre::process));
    open();
    EXPECT_TRUE(seesDish(RecipeManager::getInstance()->getRecipeWithGenre(CookingGenre::roast).back()));
    leave();
    tap("images/cooking_tab4_label_boil.png");
    open();
    // The boiling page was turned once before, while roasting opened on its first. Counted from
    // the back, size - 5 is the fifth newest dish, which the remembered page must show.
    EXPECT_TRUE(seesDish(boiled[boiled.size() - 5]));
}

TEST_F(KitchenTest, EachEntryWelcomesOneNewGenre) {
    // Three genres are marked as new, but the third entry below expects no welcome, so other gets
    // none.
    for (const CookingGenre genre : {CookingGenre::roast, CookingGenre::process, CookingGenre::other})
        preparedPlayer::apply(format("setting %s yes", CookingItemManager::getNewCookingGenreKey(genre)));
    for (const char* genre : {"焼く", "加工"}) {
        show(routes::restaurant(routes::Tab::cooking));
        wait(0.4);
        EXPECT_TRUE(sees(format("「%s」を覚えた", genre))) << genre;
    }
    show(routes::restaurant(routes::Tab::cooking));
    wait(0.4);
    EXPECT_FALSE(sees("を覚えた"));
}

TEST_F(KitchenTest, TheOpeningTutorialLeadsThroughTheFirstDishToTheFirstOrder) {
    preparedPlayer::apply("value tutorialStatus 4");
    enter();
    wait(0.4);
    // The back key must not break out of the tutorial, neither here nor while the dish cooks.
    back();
    wait(0.4);
    choose("にんじん");
    press("調理開始！");
    back();
    // The tutorial's dish is ready within 1.5 seconds of the last step.
    EXPECT_TRUE(until([this] { return sees("完成！"); }, 1.5));
    wait(0.3);
    tap(firstStove);
    wait(1.5);
    press("OK");
    EXPECT_EQ(TutorialManager::getCurrentTutorialStatus(), TutorialManager::firstRewardClosed);
    wait(2.5);
    // The tutorial leaves the restaurant by itself, without a further tap.
    EXPECT_NE(robot::scene(), "TabBaseScene");
}

TEST_F(KitchenTest, TheDogsMarkStaysUntilHeHasToldEveryTip) {
    const char* const mark = "cooking_popup_hint.png";
    preparedPlayer::apply("value last_seen_tips_rank 0");
    enter();
    ASSERT_TRUE(sees(mark));

    // Five rounds are the limit, so a tip that is never marked as told fails the last check
    // instead of looping forever.
    for (int tips = 0; tips < 5 && TipsManager::shouldShowTips(); ++tips) {
        EXPECT_TRUE(sees(mark));
        tap("Dog_cooking.sam");
        wait(0.5);
        press("OK");
    }

    EXPECT_FALSE(sees(mark));
}

TEST_F(KitchenTest, WithoutAnyRecipeAStoveOnlySaysSo) {
    RecipeManager& recipes = *RecipeManager::getInstance();
    for (const Recipe* recipe : recipes.getRecipes()) recipes.removeRecipe(recipe->getRecipeId());
    enter();
    tap(firstStove);
    wait(0.3);
    EXPECT_TRUE(sees("まだレシピを持っていないよ！"));
}

TEST_F(KitchenTest, CookingTimesAreWrittenAsShortAsTheyCanBe) {
    // Zero parts are dropped, and seconds keep two digits: 125 is 2 * 60 + 5. From an hour on,
    // seconds are rounded up to a minute, so 3601 gives one hour and one minute, and 7199, a
    // second short of two hours, gives exactly two.
    const std::pair<int, const char*> cases[] = {
        {0, ""},         {5, "05秒"},        {125, "2分05秒"},    {600, "10分"},
        {3600, "1時間"}, {3601, "1時間1分"}, {5400, "1時間30分"}, {7199, "2時間"}};
    for (const auto& [seconds, text] : cases) EXPECT_EQ(RecipeDetailPopup::getCookingTimeStr(seconds), text);
}

}  // namespace
}  // namespace dov
