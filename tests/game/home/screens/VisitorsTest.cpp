/*
 * Plays the home screen with its passing guests and checks when each one appears, what a tap on it
 * brings and when it goes. A test first sets the state that draws a guest, such as ads or a due
 * time, then opens the home, then taps and waits. Videos are not played: their finished and closed
 * events are sent by hand, so the order of the sends decides whether a reward is due. State set
 * through managers has to be in place before goHome, and a second goHome shows what outlasts the
 * screen.
 */
#include "engine/event/InputRouter.h"
#include "game/core/FoodManager.h"
#include "game/core/OtherParameter.h"
#include "game/dog/DogBonusManager.h"
#include "game/dog/Events.h"
#include "game/event/screens/farmer/VegeBonusChara.h"
#include "game/event/screens/traders/HomeVegeExchangeChara.h"
#include "game/guild/screens/NpcForHunterGuild.h"
#include "game/home/Events.h"
#include "game/home/HomeVideoBonusManager.h"
#include "game/home/MorningBonusManager.h"
#include "game/home/screens/LeaveHome.h"
#include "game/home/screens/SkyLayer.h"
#include "game/home/screens/floor/HomeItem.h"
#include "game/home/screens/visitors/AdAirship.h"
#include "game/home/screens/visitors/Airplane.h"
#include "game/home/screens/visitors/BirdBonusPopup.h"
#include "game/home/screens/visitors/Cardboard.h"
#include "game/home/screens/visitors/HomeMole.h"
#include "game/home/screens/visitors/MoleBonusPopup.h"
#include "game/home/screens/visitors/SparrowAnim.h"
#include "game/home/screens/visitors/UFO.h"
#include "game/services/Events.h"
#include "tests/support/AtHome.h"
#include "tests/support/CrowdedHome.h"
#include "tests/support/Gallery.h"

namespace dov {
namespace {

// Searches the foods 501 to 531 for the longest name, so the picture shows how the popup copes
// with it. On a tie the lower id stays, as the comparison is strict.
GALLERY("mole_bonus", [] {
    int longest = 501;
    const auto lengthOf = [](int id) { return FoodManager::getInstance()->getFood(id)->getName().size(); };
    for (int id = 502; id <= 531; ++id) longest = lengthOf(id) > lengthOf(longest) ? id : longest;
    return MoleBonusPopup::create(longest, 20);
})
GALLERY("bird_bonus", [] { return BirdBonusPopup::create(YesNoPopup::Answer()); })

struct HomeVisitors : tests::AtHome {
    HomeVisitors() { preparedPlayer::load("early"); }
    // Leaves the sparrow's question open, so the caller can press an answer next. The ads come
    // before goHome so that they are there when the home opens.
    void meetTheSparrow() {
        haveAds();
        goHome();
        wait(1);
        tapThe<SparrowAnim>();
        wait(0.5);
    }
    template <class Flyer>
    bool isOverhead() {
        // The check for emptiness has to come first, as there may be no flyer yet whose middle
        // could be asked for. The result is false if none gets left of 560 within 30 seconds.
        return until([] { return !all<Flyer>().empty() && middleOf(the<Flyer>()).x < 560; }, 30);
    }
};

TEST_F(HomeVisitors, TheMoleHoldsTheHomeUntilItHasGivenItsPresent) {
    // Puts the next morning bonus in the past, so the mole is there to be tapped as soon as the
    // home opens.
    goHome({"time next_morning_bonus -10"});
    tapThe<HomeMole>();
    // This tap meets a mole that is already busy. There must still be one present: after a single
    // back, no popup is left.
    tapThe<HomeMole>();
    EXPECT_FALSE(canLeave());
    ASSERT_TRUE(until([&] { return sees("もぐらが持ってきてくれた"); }));
    wait(0.5);
    back();
    EXPECT_TRUE(until([] { return all<HomeMole>().empty(); }));
    EXPECT_FALSE(hasPopup());
    EXPECT_TRUE(canLeave());
    // The bonus is used up, so a fresh home has no mole.
    goHome();
    EXPECT_TRUE(all<HomeMole>().empty());
}

TEST_F(HomeVisitors, TheMoleKeepsItsPresentWhenThePlayerLeavesMeanwhile) {
    goHome({"time next_morning_bonus -10"});
    tapThe<HomeMole>();
    // The home stays on screen while it fades, long enough for the mole to finish. The present
    // must not be handed to a player who has already chosen to leave, and the bonus has to stay
    // due.
    constexpr float fadeThatOutlastsTheDigging = 12;
    leaveHome(routes::home, fadeThatOutlastsTheDigging);
    wait(fadeThatOutlastsTheDigging + 1);
    EXPECT_FALSE(sees("もぐらが持ってきてくれた"));
    EXPECT_EQ(all<HomeMole>().size(), 1u);
    EXPECT_TRUE(MorningBonusManager::getInstance()->checkMorningBonus());
}

TEST_F(HomeVisitors, TheSparrowAsksAgainAfterABrokenVideoAndPaysOnce) {
    // Makes the draw fall on diamonds. With 0, as in the next test, the golden bone comes instead.
    OtherParameter::getInstance()->setSparrowBonusDiaPer(1000000);
    meetTheSparrow();
    press("GET！");
    // Closed without finished means that the video broke off: nothing is paid and the sparrow can
    // be tapped again.
    events::rewardVideoClosed.send();
    tapThe<SparrowAnim>();
    wait(0.5);
    press("GET！");
    // GET was pressed twice, yet the history holds one row, and the diamonds stay at 30 until a
    // video has finished.
    EXPECT_EQ(SQLiteBase::rows<int>("select timestamp from video_reward_history").size(), 1U);
    EXPECT_EQ(player().getDiamond(), 30);
    // A doubled finished event must not pay twice.
    for (int i = 0; i < 2; ++i) events::rewardVideoFinished.send();
    events::rewardVideoClosed.send();
    wait(0.5);
    EXPECT_EQ(player().getDiamond(), 30 + OtherParameter::getInstance()->getSparrowBonusDiaNum());
    press("OK");
    EXPECT_TRUE(until([] { return all<SparrowAnim>().empty(); }));
}

TEST_F(HomeVisitors, TheSparrowsBoneIsOfferedByTheChef) {
    OtherParameter::getInstance()->setSparrowBonusDiaPer(0);
    meetTheSparrow();
    press("GET！");
    // The finished event is enough for the reward to show; no closed event is sent here.
    events::rewardVideoFinished.send();
    wait(0.5);
    EXPECT_TRUE(sees("金の骨をGET"));
    EXPECT_TRUE(sees("home_icon_bone_gold.png"));
}

TEST_F(HomeVisitors, ARefusedSparrowLeavesAndComesBackAfterItsPause) {
    // A pause of 20 seconds without random spread, counted from the saved history: after 15
    // seconds there is no sparrow yet, after 15 + 7 = 22 there is.
    AdManager::getInstance()->setHomeBirdNextSec(20);
    AdManager::getInstance()->setHomeBirdNoiseSec(0);
    HomeVideoBonusManager::saveBonusHistory();
    haveAds();
    goHome();
    wait(15);
    EXPECT_TRUE(all<SparrowAnim>().empty());
    wait(7);
    tapThe<SparrowAnim>();
    wait(0.5);
    back();
    wait(0.35);
    tapThe<SparrowAnim>();  // between its two hops away
    EXPECT_TRUE(until([] { return all<SparrowAnim>().empty(); }));
    EXPECT_FALSE(hasPopup());
    EXPECT_EQ(timesAsked("showRewardVideo"), 0);
    // The refusal has begun a new pause, so reopening the home does not bring the sparrow back.
    goHome();
    EXPECT_TRUE(all<SparrowAnim>().empty());
}

TEST_F(HomeVisitors, TheSparrowStaysAwayWhileTheChefHasABone) {
    haveAds();
    goHome();
    wait(2);  // for the event that ends the sparrow's pause; it comes only once
    // Shows that the sparrow would come with these ads, so its absence below is due to the changed
    // fever time.
    EXPECT_EQ(all<SparrowAnim>().size(), 1U);
    goHome({"time next_fever_time -10"});
    wait(2);
    EXPECT_TRUE(all<SparrowAnim>().empty());
}

TEST_F(HomeVisitors, NobodyComesDuringTheTutorial) {
    haveAds();
    // The mole is due, ads are there and the airplane's flag is set, so the tutorial is what keeps
    // the guests away.
    goHome({"value tutorialStatus 6", "time next_morning_bonus -10", "value world_mode_flag 1"});
    the<SkyLayer>().showUFO();
    EXPECT_TRUE(all<UFO>().empty());
    wait(13);
    EXPECT_TRUE(all<HomeMole>().empty() && all<SparrowAnim>().empty());
    EXPECT_TRUE(all<AdAirship>().empty() && all<Airplane>().empty());
}

TEST_F(HomeVisitors, TheAirshipShowsItsAdAndComesAgain) {
    haveAds();
    goHome();
    ASSERT_TRUE(isOverhead<AdAirship>());
    tapThe<AdAirship>();
    EXPECT_EQ(timesAsked("showInterstitial(2)"), 1);
    // The first airship has to be gone before the next check, which would otherwise find the same
    // one again.
    EXPECT_TRUE(until([] { return all<AdAirship>().empty(); }, 15));
    EXPECT_TRUE(isOverhead<AdAirship>());
}

TEST_F(HomeVisitors, EachUfoCallsAnotherAndTheTenthASwarm) {
    goHome();
    the<SkyLayer>().showUFO();
    ASSERT_TRUE(isOverhead<UFO>());
    // Two taps on one UFO count once: the first UFO and the one it calls make 2. The loop below
    // therefore goes on with tap 2.
    for (int i = 0; i < 2; ++i) tapThe<UFO>();
    EXPECT_EQ(all<UFO>().size(), 2U);
    EXPECT_EQ(player().getUFOItemFlag(), DogBonusManager::ufoTreasure);
    for (int tap = 2; tap <= 9; ++tap) events::homeUfoTapped.send();
    // Gives the earlier UFOs time to cross the sky, so that the 16 counted at the end come from
    // taps 10 to 12.
    wait(7);
    for (int tap = 10; tap <= 12; ++tap) events::homeUfoTapped.send();
    wait(4);
    EXPECT_EQ(all<UFO>().size(), 16U);
}

TEST_F(HomeVisitors, OnlyALongPressMakesTheAirplaneDropSomething) {
    goHome({"value world_mode_flag 1"});
    // The limit for a long press lies between 0.9 and 1.1 seconds. The airplane leaves in both
    // cases.
    for (const auto& [seconds, promise] :
         {std::pair{0.9, DogBonusManager::noSpecialItem}, {1.1, DogBonusManager::fromAirplane}}) {
        ASSERT_TRUE(isOverhead<Airplane>());
        const Vec2 finger = middleOf(the<Airplane>());
        drag(finger, finger - Vec2{100, 0}, seconds);
        EXPECT_EQ(player().getDogSpecialItemFlag(), promise);
        EXPECT_TRUE(until([] { return all<Airplane>().empty(); }, 10));
    }
}

TEST_F(HomeVisitors, TheGuildsBoxWaitsUntilItIsOpenedWhereItStands) {
    goHome({"assistant"});
    given({"value has_cardboard 1"});
    events::showCardboard.send();
    wait(0.3);
    tapThe<Cardboard>();  // the box is still sliding in
    wait(1);
    // Neither the early tap nor this refresh may open the box or bring a second one.
    events::dogAutoBonusRefreshed.send();
    EXPECT_EQ(all<Cardboard>().size(), 1U);
    EXPECT_EQ(storedOnFloor(), 0);
    for (const bool wasInBackground : {false, true}) {
        goHome();
        for (int i = 0; i < 2; ++i) tapThe<Cardboard>();
        // The flag is cleared by the tap itself, before the box has opened, so the second tap
        // finds nothing more to give.
        EXPECT_EQ(player().getHasCardboard(), 0);
        // A refresh at this moment must not double the content: 8 items are stored and the same 8
        // are shown.
        if (wasInBackground) events::dogAutoBonusRefreshed.send();  // while the box opens
        EXPECT_TRUE(until([] { return all<Cardboard>().empty(); }));
        wait(1);
        EXPECT_EQ(storedOnFloor(), 8);
        EXPECT_EQ(all<HomeItem>().size(), 8U) << wasInBackground;
        // Empties the floor and brings a new box, so that the second round also starts from
        // nothing.
        SQLiteBase::write("delete from home_floor_items");
        given({"value has_cardboard 1"});
    }
}

/// Checks that the benchmark of the busiest home measures all its visitors at once.
struct BusiestHome : tests::AtHome {
    template <class... Visitors>
    static void expectAll() {
        // Runs once for each listed type, so a failure names the visitor that is absent.
        const auto expectThere = [](size_t count, const char* name) { EXPECT_GT(count, 0U) << name; };
        (expectThere(all<Visitors>().size(), typeid(Visitors).name()), ...);
    }
};

TEST_F(BusiestHome, HoldsEveryVisitor) {
    show(tests::busiestHome());
    wait(5.5);  // the UFO crosses the sky in six seconds
    expectAll<HomeMole, SparrowAnim, Cardboard, VegeBonusChara, HomeVegeExchangeChara, NpcForHunterGuild, UFO,
              AdAirship, Airplane>();
    EXPECT_EQ(all<HomeItem>().size(), 100U);
    EXPECT_FALSE(hasPopup());
}

}  // namespace
}  // namespace dov
