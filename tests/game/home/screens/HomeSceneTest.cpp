/*
 * Plays visits to the home as a player would see them, by pictures, button texts and taps, and
 * draws gallery pictures of the home and its popups. A visit test changes the save with given() or
 * with the lines passed to goHome(), which enters the home, and then looks at what opened. The
 * save carries over from one goHome() to the next within a test, so later visits build on earlier
 * ones. Many tests are about order: which popup, effect or talk comes first, and what must wait
 * for the next visit. Others check that things picked up from the floor are stored once, whatever
 * interrupts them.
 */
#include "engine/app/Application.h"
#include "engine/base/Format.h"
#include "engine/widget/Gauge.h"
#include "game/app/Events.h"
#include "game/core/FoodManager.h"
#include "game/core/TimeManager.h"
#include "game/dog/DogAutoBonusManager.h"
#include "game/dog/DogBonusManager.h"
#include "game/dog/Events.h"
#include "game/dog/FeverManager.h"
#include "game/event/DiaExchangeManager.h"
#include "game/event/FoodExchangeManager.h"
#include "game/home/Events.h"
#include "game/home/JunkItemManager.h"
#include "game/home/screens/HomeHuntPointShortagePopup.h"
#include "game/home/screens/HuntBadgeSprite.h"
#include "game/home/screens/LoginBonusPopup.h"
#include "game/home/screens/buildings/HomeCookingTimer.h"
#include "game/home/screens/buildings/HomeRestaurantIcon.h"
#include "game/home/screens/buildings/HomeTrapSprite.h"
#include "game/home/screens/floor/HomeItem.h"
#include "game/home/screens/floor/NewJunkItemPopup.h"
#include "game/progress/UnlockManager.h"
#include "game/progress/screens/goals/FinalGoalPopup.h"
#include "game/progress/screens/goals/LevelStopStatusPopup.h"
#include "game/progress/screens/goals/UnlockPopup.h"
#include "game/restaurant/StorehouseManager.h"
#include "game/restaurant/StoveManager.h"
#include "game/restaurant/screens/CookingBadgeSprite.h"
#include "game/services/Events.h"
#include "game/services/LocalNotificationManager.h"
#include "game/shop/InAppPurchaseManager.h"
#include "game/trap/TrapManager.h"
#include "game/ui/Kit.h"
#include "tests/support/AtHome.h"
#include "tests/support/CrowdedHome.h"
#include "tests/support/Gallery.h"

namespace dov {
namespace {

constexpr int carrot = 501;
constexpr const char* fullStorehouse = "foods 501..503 9000";

Stove& cook(int dishId, int stoveId) {
    Foods& dish = *FoodManager::getInstance()->getFood(dishId);
    // The stove is looked up by the dish's genre, so stoveId has to name one that is free for that
    // genre.
    Stove& stove = *StoveManager::getInstance()->getEmptyStove(CookingGenre{dish.getGenreId()}, stoveId);
    EXPECT_TRUE(stove.startCooking(dish));
    return stove;
}

/// Loads a prepared player, but not again when the gallery shows the second window shape.
void become(const char* name) {
    // A tutorial status of 0 is taken to mean that no player has been loaded yet.
    if (UserData::getInstance()->getTutorialStatus() == 0) preparedPlayer::load(name);
}

/// A home with many things and visitors, but no greeting popup. Only one visitor fits beside the dog:
/// the guild's assistant or the vegetable trader by turns, and in the last home the dia trader.
ref<Scene> furnishedHome(int homeId) {
    using Item = events::DebugMenuItem;
    constexpr int lastHome = 10;
    become("late");
    UserData::getInstance()->setLastUnlockedId(homeId);
    java::answerWith("AdmobManager", "canShowRewardVideoNative", true);
    // A stove in use shows that this save was furnished before. Without the check a second call
    // would double the things on the floor.
    if (StoveManager::getInstance()->getCookingStoves().empty()) {
        cook(1002, 1);
        for (const int id : {HomeItemId::dia, carrot, 502, HomeItemId::ofJunkItem(1)})
            HomeFloorItem().increaseItem({id, 2});
    }
    if (homeId == lastHome) return tests::crowdedHome({});
    FoodExchangeManager::getInstance()->canShowCharacter();  // begins the visit, or it would end at once
    preparedPlayer::apply("value main_mission_id 1");        // keeps goals and other traders away
    // Odd homes get the assistant and even ones the trader: home 3 the first, home 4 the second.
    return tests::crowdedHome({homeId % 2 == 1 ? Item::guildAssistant : Item::foodTrader});
}

GALLERY("home_01", [] { return furnishedHome(1); })
GALLERY("home_02", [] { return furnishedHome(2); })
GALLERY("home_03", [] { return furnishedHome(3); })
GALLERY("home_04", [] { return furnishedHome(4); })
GALLERY("home_05", [] { return furnishedHome(5); })
GALLERY("home_06", [] { return furnishedHome(6); })
GALLERY("home_07", [] { return furnishedHome(7); })
GALLERY("home_08", [] { return furnishedHome(8); })
GALLERY("home_09", [] { return furnishedHome(9); })
GALLERY("home_10", [] { return furnishedHome(10); })
GALLERY("home_10_fish_trader", [] {
    become("late");
    DiaExchangeManager::getInstance()->updateNextAppearTime();
    preparedPlayer::apply("time last_hunter_guild_bonus_get -90000");  // the guild's gifts are due, too
    return routes::home();
})

GALLERY(
    "login_bonus",
    [] {
        // Four presents count as taken, so the calendar stands at day 5.
        UserData::getInstance()->setLoginBonusCount(4);
        return LoginBonusPopup::create();
    },
    6)
GALLERY("new_junk_item", [] {
    // Picks the treasure with the longest description, the one that needs the most room in the
    // popup.
    return NewJunkItemPopup::create(
        std::ranges::max(JunkItemManager::getInstance()->getAllResources(), {}, [](const JunkItem* item) {
            return item->getDesc().size();
        })->getId());
})
ref<Node> shortage(bool withVideo) {
    become("middle");
    while (UserData::getInstance()->getHuntPoint() > 0) UserData::getInstance()->useHuntPoint();
    // The answer decides whether the popup can offer a video, which gives the two gallery
    // pictures.
    java::answerWith("AdmobManager", "canShowRewardVideoNative", withVideo);
    return HomeHuntPointShortagePopup::create();
}
GALLERY("hunt_point_shortage", [] { return shortage(false); })
GALLERY("hunt_point_shortage_video", [] { return shortage(true); })

struct HomeVisit : tests::AtHome {
    // The bare 5 and 30 in sums such as 5 + 3 carrots or 30 + 1 dia are what this save starts
    // with.
    HomeVisit() { preparedPlayer::load("early"); }
    static int carrots() { return FoodManager::getInstance()->getFood(carrot)->getOwnNum(); }
    void useUpHuntPoints() {
        while (player().getHuntPoint() > 0) player().useHuntPoint();
    }
};

// Greetings: popups that open when the player comes home

struct Greeting {
    // Becomes the last part of the test's name, so it must be unique and made of letters and
    // digits only.
    const char* name;
    // Lines for given(), applied once before the first visit and not again between visits.
    std::vector<const char*> save;
    /// What each visit to the home opens. The visit after these opens nothing.
    std::vector<const char*> visits;
};
// Times are seconds counted from now, so -10 means that the bonus has been due for ten seconds.
constexpr const char* bonusDue = "time next_login_bonus -10";
// A text on the login calendar, by which the tests recognise that popup.
constexpr const char* calendar = "7日目まで報酬";
// Rows with bonusDue and no calendar show that the tutorial holds the present back. BackupTooEarly
// and Backup differ just in the home id. SeveralAtOnce has four greetings due together and lists
// the order in which four visits show them, one at a time.
const Greeting greetings[] = {
    {"Nothing", {}, {}},
    {"TutorialHunt", {"value tutorialStatus 1", bonusDue}, {"ハントに行こう！"}},
    {"TutorialWhileHunting", {"value tutorialStatus 2", bonusDue}, {}},
    {"TutorialCook", {"value tutorialStatus 3", bonusDue}, {"肉で料理しよう！"}},
    {"TutorialWhileCooking", {"value tutorialStatus 6", bonusDue}, {}},
    {"TutorialWhileServing", {"value tutorialStatus 9", bonusDue}, {}},
    {"ClockTurnedBack", {"time next_login_bonus 900000", "time next_morning_bonus 900000"}, {}},
    {"FullStorehouse", {fullStorehouse, "value costume_refund_flag 1"}, {"アロハシャツ"}},
    {"BackupTooEarly", {"unexplained 35"}, {}},
    {"Backup", {"unexplained 35", "value current_home_id 3"}, {"バックアップ"}},
    {"SeveralAtOnce",
     {"value world_mode_flag 1", "unexplained 31,35", "value current_home_id 3",
      "value costume_refund_flag 1", bonusDue},
     {"tutorial_home_img_airplane.png", calendar, "バックアップ", "アロハシャツ"}},
};

struct HomeGreeting : HomeVisit, testing::WithParamInterface<Greeting> {};

TEST_P(HomeGreeting, ShowsOneThingOnEachVisitAndThenTakesTaps) {
    given(GetParam().save);
    for (const char* const expected : GetParam().visits) {
        goHome();
        EXPECT_TRUE(sees(expected)) << expected;
        // Counts the popups as well, since a second one under the expected one would not be
        // noticed by sees().
        EXPECT_EQ(all<PopupBaseLayer>().size(), 1U) << expected;
        if (sees(calendar)) press("GET");
        // The calendar has its own button, and what follows it is closed with OK like the other
        // greetings. Two presses are the limit, so a popup that kept coming back can't hold the
        // test in an endless loop.
        for (int i = 0; i < 2 && hasPopup(); ++i) press("OK");
        EXPECT_TRUE(canLeave()) << expected;
    }
    // The list is used up, so this visit must stay quiet. For rows without visits it is the only
    // one.
    goHome();
    EXPECT_FALSE(hasPopup());
    EXPECT_TRUE(canLeave());
}
// The empty first argument leaves out the prefix, so a failing test is named after the fixture,
// the test and the row, ending for example in /Backup.
INSTANTIATE_TEST_SUITE_P(, HomeGreeting, testing::ValuesIn(greetings),
                         [](const auto& row) { return row.param.name; });

TEST_F(HomeVisit, ConfirmsPurchasesFromBeforeTheStartAndThenGreets) {
    given({bonusDue});
    // Both purchases are restored before the home exists. It has to tell of them in this order,
    // one OK each, and only then show the calendar that is due as well.
    for (const char* product : {"dia_20", "beginner_pack"})
        InAppPurchaseManager::getInstance()->restore(std::string("jp.velmora.dovrelin_item_") + product);
    goHome();
    for (const char* message : {"ダイヤ20個の\n購入を復元しました", "初心者応援パックを購入しました！"}) {
        EXPECT_TRUE(sees(message));
        press("OK");
    }
    EXPECT_TRUE(sees(calendar));
}

TEST_F(HomeVisit, TheFirstOrderLeadsToTheOpeningStory) {
    goHome({"value tutorialStatus 10"});
    // Nothing is tapped here: with this status the home moves on to the story by itself.
    EXPECT_TRUE(reaches("TutorialStoryScene", 5));
}

TEST_F(HomeVisit, TheLastStepOfTheTutorialRebuildsTheHomeAndBringsTheFirstPresent) {
    goHome({"value tutorialStatus 11", "value last_unlocked_id 1", bonusDue});
    EXPECT_TRUE(sees("illust_bg_home_1.png"));
    // This OK finishes the tutorial: the status goes from 11 to 12 and the unlocked id from 1 to
    // 2. The home is then built again with the second background, which takes a while, so the
    // calendar is waited for.
    press("OK");
    EXPECT_EQ(player().getTutorialStatus(), 12);
    EXPECT_EQ(player().getLastUnlockedId(), 2);
    ASSERT_TRUE(until([&] { return sees(calendar); }));
    EXPECT_TRUE(sees("illust_bg_home_2.png"));
}

TEST_F(HomeVisit, AGoalComesBeforeThePresentAndItsBuildingsAppearWithTheEffect) {
    // Both the goal and the present are due, and only the goal may show.
    goHome({"order 3", bonusDue});
    EXPECT_EQ(all<UnlockPopup>().size(), 1U);
    EXPECT_FALSE(sees(calendar));

    ASSERT_TRUE(UnlockManager::unlockFeatures());
    // The scene is built but not shown yet, so its buildings can be read before the effect runs.
    // At this point it has to hold the old restaurant alone, or the new building would be seen
    // before its own effect.
    const ref<Scene> home = routes::home();
    std::vector<std::string> pictures;
    home->forEachBelow([&](Node& node) {
        if (dynamic_cast<HomeBuilding*>(&node)) pictures.push_back(node.shownPicture());
    });
    ASSERT_EQ(pictures.size(), 1U);
    EXPECT_TRUE(pictures[0].ends_with("illust_bg_home_2_restaurant.png"));
    // Now the effect plays. Five seconds later the restaurant has its new picture, the trap stands
    // at full scale, and the flag is cleared so that the effect won't play again.
    show(home);
    wait(5);
    EXPECT_TRUE(sees("illust_bg_home_3_restaurant.png"));
    EXPECT_EQ(all<HomeBuilding>().size(), 3U);  // restaurant, guild and the new traps
    EXPECT_FLOAT_EQ(the<HomeTrapSprite>().scale(), 1);
    EXPECT_FALSE(UnlockManager::shouldShowUnlockEffect());
    EXPECT_FALSE(hasPopup());
    EXPECT_TRUE(canLeave());
}

TEST_F(HomeVisit, TheFinalGoalComesBeforeTheTicketsAndBothBeforeThePresent) {
    // Three greetings are due at once, and each visit settles one: the reward flag ends the final
    // goal, zero exp ends the tickets' popup, and what is left is the calendar. The popup counts
    // make sure that the later ones don't open underneath.
    given({"like complete"});
    goHome({"rank 50", "value exp_for_level_stop 12000", "value login_bonus_count 1", bonusDue});
    EXPECT_EQ(all<FinalGoalPopup>().size(), 1U);
    EXPECT_EQ(all<PopupBaseLayer>().size(), 1U);
    goHome({"value did_unlock_final_goal_reward 1"});
    EXPECT_EQ(all<LevelStopStatusPopup>().size(), 1U);
    EXPECT_EQ(all<PopupBaseLayer>().size(), 1U);
    goHome({"value exp_for_level_stop 0"});
    EXPECT_TRUE(sees(calendar));
}

TEST_F(HomeVisit, TheGoalThatOpensTheWorldLeadsToItsTalkAfterTheEffectAndAgainUntilItIsHeard) {
    const auto reachesTheTalk = [&] { return reaches("WorldModeStartEventScene", 8); };
    given({"value last_unlocked_id 7", "order 16", "assistant", bonusDue});
    ASSERT_TRUE(UnlockManager::unlockFeatures());
    goHome();
    // The home comes first, because the effect plays there before the talk begins.
    EXPECT_EQ(robot::scene(), "HomeScene");
    EXPECT_TRUE(reachesTheTalk());
    EXPECT_FALSE(UnlockManager::shouldShowUnlockEffect());
    // The effect is spent, but the talk was only reached and not heard to its end, so the next
    // visit must lead there again.
    goHome();
    EXPECT_TRUE(reachesTheTalk());
}

TEST_F(HomeVisit, LeavesForATalkOnlyAfterTheCardOfANewRankIsClosed) {
    const std::pair<Lines, const char*> talks[] = {
        {{"value last_unlocked_id 8", "order 16", "assistant"}, "WorldModeStartEventScene"},
        {{"value tutorialStatus 10"}, "TutorialStoryScene"}};
    for (const auto& [lines, talk] : talks) {
        // The rank is set back to 49 in each round, since the first round has already used up the
        // rise that brings the card.
        given({"rank 49", "value exp_tmp 1000000"});
        goHome(lines);
        // Three seconds are given for a wrong early departure to happen while the card is still
        // open.
        wait(3);
        EXPECT_EQ(robot::scene(), "HomeScene");
        press("OK");
        EXPECT_TRUE(reaches(talk));
    }
}

TEST_F(HomeVisit, OffersTheGameServicesAfterThePresentUnlessThePlayerHasChosen) {
    // The requests are counted over the whole test, so the row that makes one has to come last. In
    // the other order the check for 0 after goHome() would fail in the second round.
    for (const auto& [choice, offers] : {std::pair{"setting DefaultKeyDidLoginToGooglePlayGameService 2", 0},
                                         {"setting DefaultKeyDidLoginToGooglePlayGameService 0", 1}}) {
        goHome({choice, bonusDue});
        EXPECT_EQ(timesAsked("googlePlayGameServicesSignIn"), 0);
        press("GET");
        press("OK");
        EXPECT_EQ(timesAsked("googlePlayGameServicesSignIn"), offers);
    }
}

TEST_F(HomeVisit, ABeginnerWithoutMeatGetsAHuntPoint) {
    // The last use is set to this moment, so the point on the badge can't have come from waiting.
    // It is given because the player is in the tutorial with nothing to cook and nothing to hunt
    // with.
    goHome({"value tutorialStatus 4", "foods 1 0", "value hunt_point 0", "time huntpoint_used 0"});
    EXPECT_EQ(the<HuntBadgeSprite>().getNum(), 1);
}

TEST_F(HomeVisit, OffersNotificationsWhenTheHuntPointsFirstRunOut) {
    useUpHuntPoints();
    haveAds();
    // Switched off first, so that the check after the visit proves that the visit itself switched
    // them on.
    LocalNotificationManager::toggleNotification(false);
    AdManager::getInstance()->setHuntPointRunoutAdFlag(true);
    goHome();
    EXPECT_FALSE(hasPopup());  // on Android, no question is needed
    EXPECT_TRUE(LocalNotificationManager::canSendLocalNotification());
    goHome();
    EXPECT_EQ(timesAsked("showInterstitial(4)"), 0);
    // The flag is raised anew before each of the next two visits, and together they bring one ad.
    AdManager::getInstance()->setHuntPointRunoutAdFlag(true);
    goHome({"time next_login_bonus 86400"});
    AdManager::getInstance()->setHuntPointRunoutAdFlag(true);
    goHome();
    EXPECT_EQ(timesAsked("showInterstitial(4)"), 1);  // the ad comes at most on every second visit

    // On the iPhone the player is asked before notifications are switched on. The flag is reset so
    // that the question can come, and a no must count as asked while leaving notifications off.
    setPlatform(Platform::iphone);
    LocalNotificationManager::setDidAskLocalNotification(false);
    goHome();
    press("キャンセル");
    setPlatform(Platform::android);
    EXPECT_TRUE(LocalNotificationManager::didAskLocalNotification());
    EXPECT_FALSE(LocalNotificationManager::canSendLocalNotification());
}

TEST_F(HomeVisit, EachDayOfTheCalendarTellsItsPresentAndTheBackKeyTakesNothing) {
    goHome({bonusDue});
    // Closing the calendar with the back key must leave the count at 0, so that the loop below
    // still begins with day 1.
    back();
    wait(0.5);
    EXPECT_EQ(player().getLoginBonusCount(), 0);
    // One message for each day, in the order of the calendar. A wrong order would fail at the
    // first day that differs.
    for (const char* const message : {"を10個GET!", "ダイヤを10個", "レッドカウを2個", "コインを3000個",
                                      "ダイヤを20個", "レッドカウを5個", "チケットを20個"}) {
        goHome({bonusDue});
        press("GET");
        EXPECT_TRUE(sees(message)) << message;
        press("OK");
        EXPECT_FALSE(hasPopup());
    }
    EXPECT_EQ(player().getTicket(), 20);
    // All seven presents are taken, so a due bonus opens nothing any more.
    goHome({bonusDue});
    EXPECT_FALSE(hasPopup());
}

TEST_F(HomeVisit, EachBuildingLeadsToItsPlaceButNotWhileABonusPlays) {
    given({"like late"});
    const std::pair<const char*, const char*> ways[] = {{"home_10_restaurant.png", "TabBaseScene"},
                                                        {"home_trap_3.png", "TrapHomeScene"},
                                                        {"home_hunttest_3.png", "ArenaScene"},
                                                        {"home_cookingtest_3.png", "CookingArenaScene"}};
    for (const auto& [building, place] : ways) {
        const std::string picture = std::string("illust_bg_") + building;
        goHome();
        ASSERT_TRUE(until([&] { return sees("home_header_btn_menu.png"); }, 10));
        wait(1);  // the header slides in
        // The end of the mole bonus must not free the buildings while the announced fever is still
        // ahead. Both taps below have to do nothing until feverCalledOff arrives, and then the
        // same building works.
        events::feverPreStart.send();
        events::moleBonusStart.send();
        events::moleBonusFinish.send();
        press(picture);
        press("home_header_btn_menu.png");
        EXPECT_EQ(robot::scene(), "HomeScene") << building;
        ASSERT_FALSE(hasPopup());
        events::feverCalledOff.send();
        press(picture);
        EXPECT_EQ(robot::scene(), place);
    }
}

TEST_F(HomeVisit, TheRestaurantTakesNoTapsInTheSkyAroundIt) {
    constexpr Vec2 aboveTheLowRoof{275, 850};
    constexpr Vec2 besideTheUpperFloor{150, 880};
    // One second is enough to tell, and it keeps the refused taps from slowing the test.
    const auto leadsAway = [&](Vec2 point) {
        tap(point);
        return reaches("TabBaseScene", 1);
    };
    goHome({"value last_unlocked_id 7"});
    // The refused point comes first, because the accepted one leaves the home.
    EXPECT_FALSE(leadsAway(besideTheUpperFloor));
    EXPECT_TRUE(leadsAway(aboveTheLowRoof));
    goHome({"value last_unlocked_id 2"});
    // The same point that led away in home 7 is open sky in home 2, where the building is lower.
    // Once a dish is cooking, the timer's gauge stands there and takes the tap.
    EXPECT_FALSE(leadsAway(aboveTheLowRoof));
    cook(1001, 1);
    goHome();
    EXPECT_TRUE(leadsAway(aboveTheLowRoof)) << "the gauge is there";
}

TEST_F(HomeVisit, TheTrapCallsOnlyWhileThereIsSomethingToCheck) {
    given({"value last_unlocked_id 3", "traps 1 0"});
    // A trap that was just installed calls at once, and saving its result ends the call.
    ASSERT_TRUE(TrapManager::getInstance()->installTrapForFirst());
    goHome();
    EXPECT_TRUE(sees("CHECK"));
    ASSERT_TRUE(TrapManager::getInstance()->saveTrapResult());
    goHome();
    EXPECT_FALSE(sees("CHECK"));
}

TEST_F(HomeVisit, AFullStorehouseStopsHuntAndTraps) {
    goHome({"value last_unlocked_id 3", fullStorehouse});
    // The hunt comes twice to show that the refusal can be closed and still returns, also after
    // the traps were tried.
    for (const char* const way : {"home_btn_hunt.png", "罠ハント", "home_btn_hunt.png"}) {
        press(way);
        EXPECT_TRUE(sees("食料庫がいっぱい")) << way;
        press("キャンセル");
        EXPECT_EQ(robot::scene(), "HomeScene");
    }
    press("home_btn_hunt.png");
    press("食料庫へ");
    EXPECT_NE(robot::scene(), "HomeScene");
}

TEST_F(HomeVisit, WhatWasJustPickedUpCountsForTheStorehouse) {
    HomeFloorItem().increaseItem({carrot, 1});
    while (!StorehouseManager::isOverflow()) FoodManager::getInstance()->getFood(carrot)->increaseNum(1);
    // The loop stops at the first count that is too much, and one carrot is then taken away. If
    // 120 were the first to overflow, the save now holds 119, and the carrot on the floor is what
    // fills the storehouse.
    given({format("foods 501 %d", carrots() - 1).c_str()});
    goHome();
    tapThe<HomeItem>();
    // Pressed right after the pickup, so the check has to count a carrot that may still be on its
    // way.
    press("home_btn_hunt.png");
    EXPECT_TRUE(sees("食料庫がいっぱい"));
}

TEST_F(HomeVisit, ARedcowOrAVideoGivesBackOneHuntPoint) {
    useUpHuntPoints();
    haveAds();
    goHome({"value redcow 1"});
    press("home_btn_hunt.png");
    press("レッドカウで1回復");
    // A no at the confirmation must cost nothing; the redcow is spent only by the second try.
    press("キャンセル");
    ASSERT_EQ(player().getRedcow(), 1);
    press("レッドカウで1回復");
    press("回復する");
    press("OK");
    EXPECT_FALSE(hasPopup());
    EXPECT_EQ(player().getRedcow(), 0);
    EXPECT_EQ(the<HuntBadgeSprite>().getNum(), 1);

    // The redcow is gone now, so the same button can only tell that there is none. After that
    // message the popup is still open and the video can be chosen.
    useUpHuntPoints();
    press("home_btn_hunt.png");
    press("レッドカウで1回復");
    EXPECT_TRUE(sees("レッドカウがありません"));
    press("キャンセル");
    press("動画をみて");
    events::rewardVideoClosed.send();  // not watched to the end
    // A video that was only closed gives no point and leaves the offer standing. The point comes
    // when the finished event arrives before the closed one.
    press("動画をみて");
    events::rewardVideoFinished.send();
    events::rewardVideoClosed.send();
    wait(0.5);
    press("OK");
    EXPECT_EQ(player().getHuntPoint(), 1);

    useUpHuntPoints();
    press("home_btn_hunt.png");
    EXPECT_TRUE(sees("回復まであと:"));
    EXPECT_FALSE(sees("動画をみて"));  // too soon after the last video
}

TEST_F(HomeVisit, CountsDownToEachHuntPointAndStopsAtTheLast) {
    useUpHuntPoints();
    goHome();
    press("home_btn_hunt.png");
    for (const int points : {1, 2, 3}) {
        // Moves the last use back until three seconds are left. If a point needs 600 seconds, the
        // line reads 3 - 600 = -597, that is 597 seconds ago.
        given({format("time huntpoint_used %d", 3 - player().getHuntPointNeedSec()).c_str()});
        EXPECT_TRUE(until([&] { return sees("00:01"); }, 2)) << points;
        // Long enough to pass zero. Below the limit the clock has started on the next point by
        // then; at the limit it stays at 00:00.
        wait(4);
        EXPECT_EQ(player().getHuntPoint(), points);
        EXPECT_EQ(sees("00:00"), points == UserData::maxHuntPoint);
    }
}

TEST_F(HomeVisit, TheGaugeFollowsOneDishAfterTheOther) {
    const Stove& first = cook(1001, 1);
    // The two dishes are the same, so this pause is the whole difference between them: the second
    // is ready five seconds after the first.
    wait(5);
    const Stove& second = cook(1001, 2);
    const int64_t whole = FoodManager::getInstance()->getFood(1001)->getCookingTime();
    goHome();
    // One full cooking time is the longest wait that can be needed, since both dishes are already
    // on the stove.
    const auto waitUntilLeft = [&](const Stove& stove, int seconds) {
        return until([&] { return stove.getCooking()->getLeftTime() <= seconds; },
                     static_cast<double>(whole));
    };
    ASSERT_TRUE(waitUntilLeft(first, 2));
    EXPECT_TRUE(sees("00:00:02"));
    // Two seconds are left, so a dish of 60 seconds would show 100 * 58 / 60, about 96.7 percent.
    EXPECT_FLOAT_EQ(all<Gauge>().at(0)->percent(), 100.f * (whole - 2) / whole);
    // When the first dish is ready, the timer passes to the second with its five seconds, and the
    // badge counts one finished dish. With no dish left to wait for, the timer hides.
    ASSERT_TRUE(waitUntilLeft(first, 0));
    EXPECT_TRUE(sees("00:00:05"));
    EXPECT_EQ(the<CookingBadgeSprite>().getNum(), 1);
    ASSERT_TRUE(waitUntilLeft(second, 0));
    EXPECT_FALSE(the<HomeCookingTimer>().isVisible());
    EXPECT_EQ(the<CookingBadgeSprite>().getNum(), 2);
}

TEST_F(HomeVisit, TheBackKeyAsksAgainAfterANo) {
    goHome();
    // The second round proves that a no closes the question fully, so that the back key can open
    // it again.
    for (int i = 0; i < 2; ++i) {
        back();
        wait(0.5);
        press("キャンセル");
    }
    EXPECT_FALSE(director().hasEnded());
}

TEST_F(HomeVisit, LaysOutBothStoresInRowsOfTen) {
    DogAutoBonusManager::getInstance()->increaseItem({HomeItemId::dia, 3});
    HomeFloorItem().increaseItem({carrot, 20});
    goHome();
    const std::vector<HomeItem*> items = all<HomeItem>();
    ASSERT_EQ(items.size(), 23U);
    // The dog's things are laid out first: 0 to 2 are its dia and 3 to 22 the carrots of the
    // floor.
    EXPECT_TRUE(items[2]->shownPicture().ends_with("common_icon_diamond.png"));
    EXPECT_EQ(items[0]->position(), Vec2(333, 368));
    // Index 22 is the third row and third column, each counted from 0 as 2. That gives x = 333 +
    // 74 = 407 and y = 368 - 60 = 308.
    EXPECT_EQ(items[22]->position(), Vec2(333 + 2 * 37, 368 - 2 * 30));
}

TEST_F(HomeVisit, HasAPictureForAllThatTheDogCanFind) {
    // anyJunkItem is let through without a picture, as the floor replaces it with a drawn treasure
    // before anything is shown. A new find in either table needs a picture file.
    const BonusBase* const tables[] = {DogBonusManager::getInstance(), DogAutoBonusManager::getInstance()};
    for (const BonusBase* const table : tables) {
        for (const BonusBase::Bonus& ofRank : table->getBonuses()) {
            for (const BonusBase::BonusData& find : ofRank.bonusDataList)
                EXPECT_TRUE(find.itemId == HomeItemId::anyJunkItem ||
                            Sprite::create(HomeItem::getFileName(find.itemId)));
        }
    }
}

TEST_F(HomeVisit, ASweepPicksUpEachThingOnceAndLeavingAtOnceLosesNothing) {
    const int boot = HomeItemId::ofJunkItem(2);
    DogAutoBonusManager::getInstance()->increaseItem({carrot, 2});
    // With the dog's two carrots this makes five things in the bottom row, from x 333 to 481, all
    // on the path of the drag.
    for (const int id : {HomeItemId::dia, carrot, boot}) HomeFloorItem().increaseItem({id, 1});
    goHome();
    drag({200, 368}, {700, 368}, 0.3);
    // Leaves before the pickups would have been stored on their own, so leaving has to store them.
    // Three carrots are gained, two from the dog and one from the floor.
    tap("home_btn_restaurant.png");
    EXPECT_EQ(carrots(), 5 + 3);
    EXPECT_EQ(player().getDiamond(), 30 + 1 + 3);  // the floor's dia, and 3 for the first boot
    EXPECT_EQ(storedOnFloor(), 0);
    // The boot is a new treasure, but its popup must not open once the player has left the home.
    wait(3);
    EXPECT_FALSE(hasPopup());
    goHome();
    EXPECT_TRUE(all<HomeItem>().empty());
}

TEST_F(HomeVisit, TheWalletShowsEveryDiaThatIsPickedUp) {
    HomeFloorItem().increaseItem({HomeItemId::dia, 1});
    HomeFloorItem().increaseItem({carrot, 5});
    goHome();
    int shown = player().getDiamond();
    Listeners wallet;
    // Copies the count only when a refresh is sent, as a wallet on the screen would. If the dia
    // were stored without a refresh after it, shown would stay behind.
    wallet.on(events::walletRefresh, [&] { shown = player().getDiamond(); });
    for (int i = 0; i < 6; ++i) {
        // Touches the six places of the row in turn, from x 333 to 518, so that the dia is
        // followed by more pickups before the count is checked.
        tap(Vec2{333.f + 37 * i, 368});
        wait(0.4);
    }
    wait(1);
    EXPECT_EQ(shown, 30 + 1);

    HomeFloorItem().increaseItem({HomeItemId::dia, 1});
    // Lays out the floor again to bring in the new dia. The second send does the same while the
    // tapped dia is still in flight.
    events::dogAutoBonusRefreshed.send();
    tapThe<HomeItem>();
    events::dogAutoBonusRefreshed.send();
    EXPECT_EQ(shown, 30 + 2) << "the dia must count although the floor was rebuilt during its flight";
}

TEST_F(HomeVisit, AThingTappedTwiceCountsOnceAndIsStoredBeforeTheAppSleeps) {
    HomeFloorItem().increaseItem({carrot, 3});
    goHome();
    // Both taps hit the place of the first carrot. The second finds it already taken, so one of
    // three is gained and two stay.
    for (int i = 0; i < 2; ++i) robot::tapNow({320, 368});
    // Nothing is waited for here: the event alone has to store the pickup before the checks.
    events::applicationDidEnterBackground.send();
    EXPECT_EQ(carrots(), 5 + 1);
    EXPECT_EQ(storedOnFloor(), 2);
}

TEST_F(HomeVisit, TellsOfANewTreasureAndOfARedcow) {
    for (const auto& [id, message] :
         {std::pair{HomeItemId::ofJunkItem(2), "お宝を発見"}, {HomeItemId::redcow, "レッドカウをGET"}}) {
        HomeFloorItem().increaseItem({id, 1});
        goHome();
        tapThe<HomeItem>();
        wait(1);
        EXPECT_TRUE(sees(message)) << message;
    }
    // The 3 is the bonus for the first treasure of its kind. The redcow in the second round adds
    // no dia.
    EXPECT_EQ(player().getDiamond(), 30 + 3);
    EXPECT_EQ(player().getRedcow(), 1);
}

TEST_F(HomeVisit, LayingOutTheFloorAgainNeitherDoublesNorLosesAnything) {
    HomeFloorItem().increaseItem({carrot, 1});
    goHome();
    tapThe<HomeItem>();
    // The store is filled first and the scene is told second, as two separate steps. The refresh
    // then comes 0.15 seconds later, while the things are still arriving.
    HomeFloorItem().increaseItem({502, 5});
    events::dogPickupItem.send({502, 5});
    wait(0.15);
    events::dogAutoBonusRefreshed.send();
    wait(2);
    // Five things and not ten: what was arriving must not stay beside what the new layout draws.
    // The carrot tapped before must not come back either.
    EXPECT_EQ(all<HomeItem>().size(), 5U);
    EXPECT_EQ(carrots(), 5 + 1);
}

TEST_F(HomeVisit, TheFirstEmptyFloorIsExplainedAndBringsAFeverUnlessOneIsDue) {
    HomeFloorItem().increaseItem({carrot, 1});
    goHome({"unexplained 21", "time next_fever_time -10"});
    // The floor is empty now, but a fever is due anyway, so neither the explanation nor a bonus
    // fever comes. The explanation isn't used up by this and still follows below.
    tapThe<HomeItem>();
    wait(2);
    EXPECT_TRUE(all<HomeItem>().empty());
    EXPECT_FALSE(hasPopup());

    HomeFloorItem().increaseItem({carrot, 3});
    goHome({"time next_fever_time 86400"});
    // Takes one of three carrots. The floor isn't empty yet, so nothing may open.
    tap(Vec2{320, 368});
    wait(2);
    EXPECT_FALSE(hasPopup());
    // The sweep takes the last two, and with the next fever a day away the empty floor brings both
    // the explanation and a fever.
    drag({200, 368}, {700, 368});
    wait(2);
    EXPECT_TRUE(sees("tutorial_home_img_foodstuff.png"));
    EXPECT_TRUE(FeverManager::getInstance()->isFeverEnabled());
}

}  // namespace
}  // namespace dov
