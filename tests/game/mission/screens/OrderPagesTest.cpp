/*
 * Plays the order pages of the restaurant: the tab with its cards, the page of a main or extra
 * order, the list of spot orders and the popups with rewards and recipes. The tests put lines of
 * state into the save, open the tab and tap through it, then check the screen and the stock
 * together. Much of it is about timing: while an order is being served, nothing may lead away, pay
 * twice or stay locked afterwards. The helpers at the top build the gallery's pages and are not
 * used by the tests.
 */
#include "engine/event/InputRouter.h"
#include "game/app/SoundManager.h"
#include "game/core/FoodManager.h"
#include "game/mission/screens/MissionBadgeSprite.h"
#include "game/mission/screens/MissionDetailScene.h"
#include "game/mission/screens/MissionHowToGetRecipeCutin.h"
#include "game/mission/screens/MissionMainClearPopup.h"
#include "game/mission/screens/MissionSubDetailCell.h"
#include "game/mission/screens/MissionSubDetailScene.h"
#include "game/progress/TutorialManager.h"
#include "game/restaurant/Events.h"
#include "game/restaurant/RecipeManager.h"
#include "game/restaurant/screens/TabBaseScene.h"
#include "game/ui/Kit.h"
#include "game/ui/TutorialPopup.h"
#include "game/ui/characters/CharacterMission.h"
#include "game/ui/paging/PageScrollView.h"
#include "tests/support/AtHome.h"
#include "tests/support/BadDisk.h"
#include "tests/support/Gallery.h"
#include "tests/support/ThePlayer.h"

namespace dov {
namespace {

using Lines = std::vector<const char*>;
constexpr auto mainOrder = MissionManager::mainMission;
constexpr auto extraOrder = MissionManager::extraMission;
// The tests look for this picture to see whether an order was stamped as served.
constexpr const char* stamp = "restaurant_mission_main_icon_clear.png";

// The gallery shows orders with many foods, long texts and large rewards.

ref<Scene> orderTab(const Lines& lines, const std::function<ref<TabChild>()>& page = {}) {
    // Loads a save only for a player still in the first tutorial, then applies the lines in their
    // order. All this comes before the scene is built, since the scene reads the player.
    if (TutorialManager::isFirstTutorial()) preparedPlayer::load("late");
    for (const char* const line : lines) preparedPlayer::apply(line);
    ref<Scene> scene = routes::restaurant(routes::Tab::mission);
    // Without a page the tab itself stays. Otherwise the page takes its place in the scene's first
    // child, and the cast to a reference throws if that child is of another class.
    if (page) dynamic_cast<TabBaseScene&>(*scene->children()[0]).changeLayer(page(), TabMissionDetail);
    return scene;
}
ref<TabChild> mainPage() { return MissionDetailScene::create(mainOrder); }
ref<TabChild> extraPage() { return MissionDetailScene::create(extraOrder); }
// Turns the page's scroll view on by one, to the rewards, and returns the same page so that calls
// can be nested.
ref<TabChild> rewardsOf(const ref<TabChild>& page) {
    page->forEachBelow([](Node& node) {
        if (auto* const pages = dynamic_cast<PageScrollView*>(&node)) pages->moveNextPage(false);
    });
    return page;
}
// Ample stock of many foods lets the list show orders that can be served.
ref<Scene> spotList() {
    return orderTab({"value spot_mission_1_id 52", "value spot_mission_2_id 63", "foods 1001..1050 999"},
                    [] { return MissionSubDetailScene::create(); });
}

GALLERY("order_tab", [] { return orderTab({"order 30", "foods 1001 999", "foods 1082 7"}); })
GALLERY("order_tab_receive", [] { return orderTab({"value extra_mission_status 1"}); })
GALLERY("order_tab_tutorial", [] { return orderTab({"order 1", "value tutorialStatus 5"}); })
GALLERY("order_page_long_texts", [] { return orderTab({"order 10"}, mainPage); })
GALLERY("order_page_three_foods", [] { return orderTab({"order 29", "foods 1092 120"}, mainPage); })
GALLERY("order_page_four_foods", [] { return orderTab({"value extra_mission_id 8"}, extraPage); })
GALLERY("order_page_recipe", [] { return orderTab({"order 30"}, [] { return rewardsOf(mainPage()); }); })
GALLERY("order_page_tickets",
        [] { return orderTab({"value extra_mission_id 9"}, [] { return rewardsOf(extraPage()); }); })
GALLERY("order_spots", spotList)
GALLERY("order_recipes",
        [] { return MissionHowToGetRecipeCutin::create(*MissionManager::getMainMission(30)); })
GALLERY(
    "order_clear_main",
    [] { return MissionMainClearPopup::create(*MissionManager::getMainMission(15), mainOrder); }, 6)
GALLERY(
    "order_clear_extra",
    [] { return MissionMainClearPopup::create(*MissionManager::getExtraMission(9), extraOrder); }, 6)
GALLERY("order_talk", [] { return routes::missionStory(10, false); }, 6)

class OrderPages : public tests::AtHome {
  protected:
    OrderPages() { preparedPlayer::load("middle"); }

    // Applies the lines to the player as earlier calls have left him and opens the tab anew. State
    // therefore adds up over several calls in one test.
    void openTab(const Lines& lines = {}) {
        given(lines);
        show(routes::restaurant(routes::Tab::mission));
        wait(0.5);
    }
    void open(const std::string& card) {
        tap(card);
        wait(0.7);
    }
    // Serves the order on the large card and closes both cards that follow, the rewards and then
    // the recipe. The foods must be in stock, or the button to serve is missing.
    void serveMainOrder() {
        open("restaurant_mission_top_btn_main.png");
        tap("オーダーを達成！");
        ASSERT_TRUE(until([&] { return sees("シェアする"); }, 12));
        wait(0.5);
        press("OK");
        press("OK");
    }
    bool isBackOnTheTab() {
        return until([&] { return sees("他にもこんな依頼"); }, 2);
    }
    static int badge() { return the<MissionBadgeSprite>().getNum(); }
    // Slots count from 1 and the cells from 0. The point is given in the cell's own coordinates,
    // so it fits wherever the list puts the cell; a missing cell throws.
    void tapSpot(int slot) { tap(all<MissionSubDetailCell>().at(slot - 1)->worldPoint({450, 36})); }
    // Counts texts that match as a whole, not those that merely contain the words.
    static long timesSeen(const std::string& text) {
        return std::ranges::count(robot::texts(), text, &robot::Sight::text);
    }
};

TEST_F(OrderPages, TheLargeCardFollowsTheOrderThatWaits) {
    const struct {
        Lines state;
        const char* card;
        std::string says;
    } cases[] = {
        {{"order 10"}, "btn_main.png", "- 雪あかりのパーティー -"},
        {{"value main_mission_status 1"}, "btn_main.png", "オーダーを受注する"},
        {{"order 16"}, "btn_main.png", "依頼はまだ来てないわん"},
        {{"value world_mode_flag 1"}, "btn_main.png", "オーダーを受注する"},
        {{"order 31", "value extra_mission_status 1"}, "btn_extra.png", "オーダーを受注する"},
        {{"value extra_mission_status 0"}, "btn_extra.png", "- キンカーの腕だめし -"},
    };
    for (const auto& [state, card, says] : cases) {
        // Names the row by its first line, so each row needs at least one.
        SCOPED_TRACE(state.front());
        openTab(state);
        EXPECT_TRUE(sees(std::string("restaurant_mission_top_") + card));
        EXPECT_TRUE(sees(says));
    }
}

TEST_F(OrderPages, AStockThatFallsShortIsRedAndHasNoTick) {
    // The order wants two of each dish: 5 of 1043 are enough and shown as 5/2, while 1 of 1051
    // falls short.
    openTab({"foods 1051 1", "foods 1043 5"});
    open("restaurant_mission_top_btn_main.png");
    EXPECT_TRUE(sees("5/2"));
    const std::vector<Sprite*> sprites = all<Sprite>();
    // One tick for two dishes: the one that falls short must not have any.
    EXPECT_EQ(std::ranges::count_if(sprites,
                                    [](Sprite* s) { return s->shownPicture().ends_with("icon_check.png"); }),
              1);
    const std::vector<Label*> labels = all<Label>();
    EXPECT_TRUE(std::ranges::any_of(
        labels, [](Label* l) { return l->shownText() == "1" && l->color() == kit::red; }));

    // The button to serve gives way to the one that explains how to get the recipes.
    EXPECT_FALSE(sees("オーダーを達成！"));
    press("レシピの入手方法");
    EXPECT_EQ(all<MissionHowToGetRecipeCutin>().size(), 1u);
}

TEST_F(OrderPages, TheHintTellsWhetherARecipeIsOwned) {
    const MissionBase& soupOrder = *MissionManager::getMainMission(1);
    RecipeManager& recipes = *RecipeManager::getInstance();
    // The owned case has to come first, because the recipe is removed for the second round and not
    // given back.
    for (const bool isOwned : {true, false}) {
        if (!isOwned) recipes.removeRecipe(recipes.getRecipeByFoodId(1001)->getRecipeId());
        show(MissionHowToGetRecipeCutin::create(soupOrder));
        wait(0.5);
        EXPECT_EQ(sees("cooking_select_detail_howtoget_label_recipe_get.png"), isOwned);
        EXPECT_EQ(sees("cooking_select_detail_howtoget_label_recipe_none.png"), !isOwned);
        press("OK");
    }
}

TEST_F(OrderPages, TheTutorialLeadsFromTheFirstClientToTheOpening) {
    openTab({"order 1", "foods 1001 1", "value tutorialStatus 6"});
    open("restaurant_mission_top_btn_main.png");
    open("restaurant_mission_top_btn_sub.png");
    // Both cards were tapped, and the tab with its two refusals is still there.
    EXPECT_EQ(timesSeen("依頼はまだ来てないわん"), 2) << "Neither card leads anywhere yet";

    openTab({"value tutorialStatus 7"});
    ASSERT_TRUE(reaches("MissionStoryScene", 4));
    EXPECT_TRUE(sees("はじめてのお客さん"));
    // The tab returns after an unknown number of taps. 200 rounds of 0.2 seconds are the limit, so
    // a story that is stuck fails below.
    for (int taps = 0; taps < 200 && robot::scene() != "TabBaseScene"; ++taps, wait(0.2)) tap(Vec2{426, 200});
    wait(0.5);
    EXPECT_EQ(TutorialManager::getCurrentTutorialStatus(), TutorialManager::ordersExplained);
    ASSERT_EQ(all<TutorialPopup>().size(), 1u);
    // The popup lies over the tab and has to be closed before the order can be served.
    back();
    wait(0.5);

    serveMainOrder();
    EXPECT_TRUE(reaches("TutorialStoryScene", 4));
}

TEST_F(OrderPages, HintsComeOnceAndOnlyForAnOrderThatIsReceived) {
    const struct {
        Lines state;
        bool isExplained;
    } visits[] = {
        {{"unexplained 19,27", "order 1"}, false},
        {{"order 2", "value main_mission_status 1"}, false},
        {{"value main_mission_status 0"}, true},
        {{}, false},
        {{"order 31", "value extra_mission_status 1"}, false},
        {{"value extra_mission_status 0"}, true},
        {{}, false},
    };
    for (const auto& visit : visits) {
        openTab(visit.state);
        // The distance from the start of the array is the row's number, counted from 0.
        EXPECT_EQ(hasPopup(), visit.isExplained) << "visit " << &visit - visits;
    }
}

TEST_F(OrderPages, TheClientOfTheExtraOrdersIntroducesHimselfOnce) {
    given({"unexplained 26"});
    for (const bool isFirst : {true, false}) {
        show(routes::missionStory(1, true));
        // The second round waits the full time as well, so a late greeting would be noticed.
        EXPECT_EQ(until([&] { return sees("ハロー、ハロー。噂の山奥"); }, 6), isFirst);
        EXPECT_TRUE(sees("キンカーの腕だめし"));
    }
}

TEST_F(OrderPages, NothingLeadsAwayWhileAnOrderIsServed) {
    // Later lines win: all dishes are emptied first, then the two that the order needs are set to
    // two each.
    openTab({"foods 1001..1101 0", "foods 1051,1043 2"});
    EXPECT_EQ(badge(), 1);
    open("restaurant_mission_top_btn_main.png");
    tap("オーダーを達成！");
    // Tries each way out in turn while the chef is on his way: the list button, the back key, the
    // footer and home.
    tap("一覧へ");
    back();
    tap("restaurant_footer_btn_note.png");
    tap("ホーム");
    ASSERT_TRUE(until([&] { return sees("シェアする"); }, 12));
    // Both pieces are gone by the time the rewards are shown.
    EXPECT_EQ(stockOf(1051), 0);
    wait(0.5);
    press("OK");
    EXPECT_FALSE(isBackOnTheTab()) << "The recipe is still open";
    press("OK");
    EXPECT_TRUE(isBackOnTheTab());
    EXPECT_EQ(badge(), 0);
    constexpr int restaurantMusic = 2;
    EXPECT_EQ(SoundManager::getInstance()->getCurrentBGM(), restaurantMusic);
    // The same button that did nothing during the serving must work again now.
    tap("ホーム");
    EXPECT_TRUE(reaches("HomeScene", 4));
}

TEST_F(OrderPages, AButtonThatIsHeldWhileItsPageLeavesServesNothingAndLocksNothing) {
    openTab({"foods 1001..1101 9"});
    open("restaurant_mission_top_btn_main.png");
    const Vec2 serve = robot::find("オーダーを達成！").value().at;
    // A tap would press and release at once. Sent separately, the two halves allow the page to
    // leave while the finger is still down.
    InputRouter::get().touchBegan(0, serve);
    back();
    InputRouter::get().touchEnded(0, serve);
    ASSERT_TRUE(isBackOnTheTab());
    // Leaving for home shows that the lost touch didn't keep the buttons locked.
    tap("ホーム");
    EXPECT_TRUE(reaches("HomeScene", 4));
}

TEST_F(OrderPages, AChefWhoNeverArrivesDoesNotLockThePage) {
    openTab({"foods 1051,1043 2"});
    open("restaurant_mission_top_btn_main.png");
    tap("オーダーを達成！");
    // Stops his walk, and with it whatever would have happened at its end. The serving must go on
    // without waiting for him forever.
    the<CharacterMission>().stopAllActions();
    EXPECT_TRUE(until([&] { return sees("シェアする"); }, 15));
}

TEST_F(OrderPages, AnOrderThatCannotBeStoredGetsNoStampAndNoRewards) {
    openTab({"foods 1051,1043 2"});
    open("restaurant_mission_top_btn_main.png");
    tap("オーダーを達成！");
    {
        // The disk is full only inside this block. The object puts it right again when the block
        // ends, so that the rest of the test can store.
        const BadDisk disk(BadDisk::full);
        expectError("disk is full");
        // Waits for either outcome, so the check for the stamp below fails quickly instead of
        // after a timeout.
        ASSERT_TRUE(until([&] { return sees(stamp) || sees("他にもこんな依頼"); }, 12));
    }

    EXPECT_FALSE(sees(stamp));
    // Gives a popup with rewards the time to appear, so that its absence means something.
    wait(2.5);
    EXPECT_FALSE(hasPopup());
    EXPECT_EQ(stockOf(1051), 2);
    tap("ホーム");
    EXPECT_TRUE(reaches("HomeScene", 4));
}

TEST_F(OrderPages, TheThirdMainOrderAsksForAReviewBeforeItReturns) {
    openTab({"order 3"});
    serveMainOrder();
    // The question must come before the tab does: it is up within a second, and the tab has to
    // wait until both answers are given.
    ASSERT_TRUE(until([&] { return sees("楽しくやってるわん？"); }, 1));
    EXPECT_FALSE(isBackOnTheTab());
    press("楽しい！");
    press("やめとく");
    EXPECT_TRUE(isBackOnTheTab());
}

TEST_F(OrderPages, RankUpsOverTheRewardsLeaveNothingLocked) {
    openTab({"rank 3", "foods 1051,1043 2"});
    open("restaurant_mission_top_btn_main.png");
    tap("オーダーを達成！");
    // The number of rank ups isn't fixed, so OK is tapped for fifteen rounds whether or not a
    // popup is there. press() would fail as soon as the button was missing.
    for (int turns = 0; turns < 15; ++turns, wait(2)) robot::tap("OK");
    // More than one rank up: from 3 the player has to reach 5 at least.
    EXPECT_GT(player().getRank(), 4);
    EXPECT_FALSE(hasPopup());
    back();
    EXPECT_TRUE(reaches("HomeScene", 4));
}

TEST_F(OrderPages, AShareNamesTheOrderAndItsRecipe) {
    show(MissionMainClearPopup::create(*MissionManager::getMainMission(11), mainOrder));
    wait(1.5);
    tap("シェアする");
    wait(1);
    // The text handed to the system must hold both the order's name and the recipe it brought.
    EXPECT_EQ(timesAsked("めで鯛いわい」をクリアして、「クリームシチュー"), 1);

    show(MissionMainClearPopup::create(*MissionManager::getExtraMission(1), extraOrder));
    wait(1.5);
    tap("シェアする");
    wait(1);
    // The text of an extra order names its kind and its title.
    EXPECT_EQ(timesAsked("エクストラオーダー「キンカーの腕だめし」"), 1);
}

/// The first two order slots ask for two and for three of the same soup.
class SpotOrders : public OrderPages {
  protected:
    // The other soups are emptied, so the stock of 1001 alone decides which of the two orders can
    // be served.
    void openList(const char* soup) {
        openTab({"foods 1002..1012 0", "value spot_mission_1_id 1", "value spot_mission_2_id 4", soup});
        open("restaurant_mission_top_btn_sub.png");
    }
};

TEST_F(SpotOrders, ServingOneUpdatesItsNeighbourAtOnceAndBringsTheNextClient) {
    openList("foods 1001 4");
    // Four soups are enough for either order, 2 or 3, and each is counted by itself although
    // together they would need 5.
    EXPECT_EQ(badge(), 2);
    tapSpot(1);
    // The second tap falls on an order that is served already. If it counted, the stock would be 0
    // instead of 2.
    tapSpot(1);
    EXPECT_EQ(stockOf(1001), 2);
    // The two soups left are too few for the neighbour, which wants three, so its button has to go
    // without the list being opened again.
    EXPECT_EQ(badge(), 0);
    EXPECT_FALSE(sees("達成する"));
    EXPECT_TRUE(sees("汁を、ふたつ")) << "The served order stays until its client has left";

    wait(6);
    EXPECT_FALSE(sees("汁を、ふたつ"));
    EXPECT_TRUE(sees(MissionManager::getInstance()->getCurrentMission(1)->getName()));
    // Only the order that has just come in may be marked as new.
    EXPECT_EQ(all<NewSprite>().size(), 1u);
    // A tap on an order that falls short opens the hint with the recipes instead of serving it.
    tapSpot(2);
    wait(0.5);
    EXPECT_TRUE(sees(FoodManager::getInstance()->getFood(1001)->getName()));
    EXPECT_EQ(all<MissionHowToGetRecipeCutin>().size(), 1u);
}

TEST_F(SpotOrders, EachShowsTheRecipesOfItsOwnDishes) {
    openList("foods 1001 0");
    given({"value spot_mission_2_id 7", "foods 1006 0"});
    // Leaves the list and opens it again, so that its cells are built from the changed orders.
    open("restaurant_mission_sub_btn_back.png");
    open("restaurant_mission_top_btn_sub.png");
    for (const auto& [slot, dish] : {std::pair{1, 1001}, {2, 1006}}) {
        tapSpot(slot);
        wait(0.5);
        bool isShown = false;
        the<MissionHowToGetRecipeCutin>().forEachBelow([&](Node& node) {
            // Collects over all nodes, so a single match anywhere in the hint is enough.
            isShown |= node.shownText() == FoodManager::getInstance()->getFood(dish)->getName();
        });
        EXPECT_TRUE(isShown) << slot;
        press("OK");
    }
}

TEST_F(SpotOrders, AnOrderThatWalksInCatchesUpWithWhatWasServedMeanwhile) {
    openList("foods 1001 5");
    tapSpot(1);
    // Swaps the order that will walk in next, while the served one is still on its way out.
    given({"value spot_mission_1_id 5"});  // the next order asks for a single soup
    ASSERT_TRUE(until([&] { return sees("汁ものを、一杯"); }, 6));
    // The stock is 5 - 2 = 3 by now. A tap that counted here would bring it down to 2.
    tapSpot(1);
    EXPECT_EQ(stockOf(1001), 3) << "The order can't be served before its client has arrived";
    // The neighbour takes the last three soups while the new client is still walking in.
    tapSpot(2);
    wait(1.2);
    EXPECT_EQ(stockOf(1001), 0);
    // The newcomer wants one soup and looked ready when it set out; on arrival it has to see that
    // none is left.
    EXPECT_FALSE(sees("達成する"));
}

TEST_F(SpotOrders, NoStampForAnOrderWhoseFoodIsGone) {
    openList("foods 1001 2");
    // Takes a soup away behind the back of the list, which still offers to serve. The tap has to
    // check the stock afresh and withdraw the button.
    given({"foods 1001 1"});
    tapSpot(1);
    wait(0.5);
    EXPECT_FALSE(sees(stamp));
    EXPECT_FALSE(sees("達成する"));
    EXPECT_EQ(stockOf(1001), 1);
}

TEST_F(SpotOrders, TheirCardTicksThoseThatCanBeServed) {
    given({"foods 1001..1101 0", "value spot_mission_1_id 1", "value spot_mission_2_id 4"});
    // The orders want 2 and 3 soups, and each is compared with the whole stock: 1 is enough for
    // neither, 2 for the first, 3 for both, though not for both in turn.
    for (const auto& [soups, ticks] :
         {std::pair{"foods 1001 1", 0}, {"foods 1001 2", 1}, {"foods 1001 3", 2}}) {
        openTab({soups});
        EXPECT_EQ(std::ranges::count_if(
                      all<Sprite>(), [](Sprite* s) { return s->shownPicture().ends_with("icon_check.png"); }),
                  ticks);
    }
}

TEST_F(SpotOrders, TheBadgeRecountsWhenTheStockChanges) {
    openTab({"foods 1002..1012 0", "value spot_mission_1_id 1", "value spot_mission_2_id 4", "foods 1001 0"});
    given({"foods 1001 3"});
    // The badge counts again when it is told of a change. Cooking raises the stock to 3, enough
    // for either order; selling lowers it to 2, enough for the smaller one only.
    events::getCooking.send(nullptr);
    EXPECT_EQ(badge(), 2);
    given({"foods 1001 2"});
    events::storehouseSell.send();
    EXPECT_EQ(badge(), 1);
}

}  // namespace
}  // namespace dov
