/*
 * Tests the header that shows coins, dia and experience, and the home's bar that takes turns with
 * it. A gain is stored through the player's data, and the header then counts up to it step by step
 * over several frames. The tests therefore advance time and compare what is shown with what is
 * stored, also when gains overlap, a popup interrupts the count or the scene changes. Experience
 * that is not yet counted waits in a second value, the Tmp one, which has to be 0 once the header
 * has caught up.
 */
#include "game/app/screens/StatusHeader.h"

#include "engine/scene/FadeTransition.h"
#include "engine/widget/Gauge.h"
#include "game/app/Events.h"
#include "game/app/screens/TicketStatus.h"
#include "game/app/screens/WalletSprite.h"
#include "game/core/OtherParameter.h"
#include "game/core/SystemData.h"
#include "game/core/UserData.h"
#include "game/home/screens/HomeHeaderBar.h"
#include "game/progress/Events.h"
#include "game/progress/screens/ExpGageBase.h"
#include "game/ui/BaseScene.h"
#include "tests/support/Gallery.h"
#include "tests/support/GameTest.h"
#include "tests/support/ThePlayer.h"

namespace dov {
namespace {

// A scene with nothing but the status header, as a stage for the tests and the gallery. Its flag
// is handed on to the header and tells whether the scene is a home.
struct Place : Made<Place, BaseScene> {
    bool init(bool isHome) {
        if (!BaseScene::init()) return false;
        showStatusHeader(isHome);
        return true;
    }
};

int lastRank() { return OtherParameter::getInstance()->getStopLevel(); }

// The experience is 30 above what the rank needs, so the gauge is neither empty nor at a rank-up.
// The values are set before the scene is created, so its header starts with them and has nothing
// to count.
ref<Scene> sample(int rank, int coins) {
    player().setRank(rank);
    player().setCoin(coins);
    player().setDiamond(1234);
    player().setExp(UserData::getNeedExp(rank) + 30);
    player().setExpForLevelStop(3000);
    player().setDidUnlockFinalGoalReward(1);
    return Scene::with<Place>(false);
}
GALLERY("status_header", [] { return sample(8, 56789); })
GALLERY("status_header_last_rank", [] { return sample(lastRank(), 123456789); })
GALLERY("status_header_earning", [] {
    const ref<Scene> scene = sample(8, 100);
    // The gains come 0.2 seconds after the start, when the header is already on stage, so that
    // they are counted up before the viewer's eyes.
    scene->run(sequence(delay(0.2f), call([] {
                            player().increaseCoin(500, 10, false);
                            player().increaseDia(20, true);
                            player().increaseExp(200);
                        })));
    return scene;
})
void startCrossover() {
    // Switches the event on with a start and an end so far apart that the present lies between
    // them. Callers do this before they create the bar or the scene that has the event's button.
    const ref<SystemData> system = SystemData::create();
    system->setCollaboIsEnable("on");
    system->setCollaboStartDate("1");
    system->setCollaboEndDate("9999999999");
}
GALLERY("home_header", [] {
    startCrossover();
    player().setTutorialStatus(12);
    player().setLastUnlockedId(2);
    return HomeHeaderBar::create([] {});
})
GALLERY("ticket_status", [] {
    // Set before the purse is created, because a purse on screen changes its number only on
    // refresh.
    player().setTicket(1234);
    const ref<TicketStatus> purse = TicketStatus::create();
    purse->setPosition(director().visibleCenter());
    return purse;
})

class StatusHeaderTest : public GameTest {
  protected:
    void enter(bool isHome = false) {
        show(Scene::with<Place>(isHome));
        frame(2);
    }
    // Taps OK after each second, whether or not a popup has opened by then. An open card holds
    // back the next rank, so just waiting would not get through several of them.
    void waitThroughRankups(int seconds) {
        for (int i = 0; i < seconds; ++i) {
            wait(1);
            robot::tap("OK");
        }
    }
    template <class T>
    static T& only() {
        const std::vector<T*> found = all<T>();
        EXPECT_EQ(found.size(), 1U);
        // If nothing was found, at() throws and ends the test, where [] would read past the end of
        // an empty vector.
        return *found.at(0);
    }
    /// The balance that the header shows, as "coins/dia".
    static std::string purse() {
        std::string counts;
        // Joins the texts in the order of the children, the coins first. Children without text,
        // such as pictures, are skipped, so no stray slash appears.
        for (const ref<Node>& child : only<WalletSprite>().children()) {
            if (child->shownText().empty()) continue;
            counts += (counts.empty() ? "" : "/") + child->shownText();
        }
        return counts;
    }
    static float percent() { return only<Gauge>().percent(); }
    // In the same form as purse(), so that the two can be compared directly.
    static std::string stored() {
        return std::to_string(player().getCoin()) + "/" + std::to_string(player().getDiamond());
    }
    /// All values of `purse` during this time.
    std::string steps(double seconds) {
        std::string seen = purse();
        std::string last = seen;
        // Looks at 60 frames for each second and notes a value just when it differs from the last,
        // so the result doesn't depend on how long a number stays. It begins with the value shown
        // before the first frame.
        for (int i = 0; i < seconds * 60; ++i) {
            frame();
            if (purse() == last) continue;
            last = purse();
            seen += " " + last;
        }
        return seen;
    }
};

TEST_F(StatusHeaderTest, WhatIsEarnedIsCountedUpToWhatIsStored) {
    player().setCoin(1000);
    player().setDiamond(10);
    enter();
    player().increaseCoin(100, 3, false);
    // Three steps for 100 coins: 33, 66 and 100 above the start, rounded down, so the last step
    // ends exactly on the sum.
    EXPECT_EQ(steps(1.5), "1000/10 1033/10 1066/10 1100/10");
    player().increaseCoin(100, 0, false);
    player().increaseDia(0, true);
    // Neither a gain with 0 steps nor one of 0 dia sets the header counting.
    EXPECT_EQ(steps(1.5), "1100/10");
    player().useCoin(100);
    player().useDiamond(4);
    player().increaseDia(3, true);
    // The loss of 4 shows at once, so the first value is 6 and not 10. The 3 dia gained are then
    // counted one by one.
    EXPECT_EQ(steps(1.5), "1100/6 1100/7 1100/8 1100/9");
    player().increaseDia(45, true);
    steps(3);
    EXPECT_EQ(purse(), "1100/54");
}

TEST_F(StatusHeaderTest, CountsThatOverlapNeverShowMoreThanThereIs) {
    enter();
    // Compares in each frame, as a wrong number might show for a single one. stoi stops at the
    // slash and so reads just the coins.
    const auto check = [&](int frames) {
        for (int i = 0; i < frames; ++i) {
            frame();
            ASSERT_LE(std::stoi(purse()), player().getCoin());
        }
    };
    player().increaseCoin(1000, 20, false);
    check(80);
    player().increaseCoin(77, 4, false);
    check(10);
    // Spends while earlier gains may still be counting. A count that ran on to its old goal would
    // now show more than there is.
    player().useCoin(700);
    check(20);
    player().useCoinOnlyAnimationCoin(50);
    player().increaseDia(50, true);
    player().increaseDia(7, true);
    check(200);
    EXPECT_EQ(purse(), stored());
}

TEST_F(StatusHeaderTest, EarnedExperienceEndsWhereItIsStored) {
    enter();
    const int before = player().getExp();
    int earned = 0;
    // Gains from 1 to 300 cover both a small move of the gauge and, with the larger ones, possible
    // rank-ups. The sum is kept apart from the player's own count.
    for (const int amount : {1, 40, 300, 7}) {
        player().increaseExp(amount);
        earned += amount;
        wait(0.8);
    }
    waitThroughRankups(20);
    EXPECT_EQ(player().getExpTmp(), 0);
    EXPECT_EQ(player().getExp(), before + earned);
    // Works out the rank independently of the header: the highest one whose need is within the
    // total.
    int rank = 1;
    while (UserData::getNeedExp(rank + 1) <= before + earned) ++rank;
    EXPECT_EQ(player().getRank(), rank);
    EXPECT_TRUE(sees("あと" + std::to_string(UserData::getNeedExp(rank + 1) - before - earned)));
    EXPECT_FLOAT_EQ(percent(), 100.f * player().getExpInGage() / player().getNeedExpInGage());
}

TEST_F(StatusHeaderTest, TheNextRankWaitsForThePopupToClose) {
    show(StatusHeader::create());  // no scene opens the rank-up popup
    int popups = 0;
    const Listener listener = events::showRankupStatus.listen([&] { ++popups; });
    const int second = UserData::getNeedExp(2);
    const int third = UserData::getNeedExp(3);
    // One point more than rank 3 needs, so a single gain passes two ranks and must stop at the
    // first.
    player().increaseExp(third + 1);
    ASSERT_TRUE(until([&] { return popups == 1; }, 3));
    player().increaseExp(5);
    wait(3);
    EXPECT_EQ(player().getRank(), 2);
    EXPECT_GE(player().getExp(), second);
    EXPECT_LT(player().getExp(), third);
    // What is counted and what still waits must add up to both gains: third + 1 and 5.
    EXPECT_EQ(player().getExp() + player().getExpTmp(), third + 6);
    EXPECT_EQ(percent(), 100);
    EXPECT_EQ(popups, 1);

    // Closing the popup empties the full gauge at once. The count then goes on to rank 3 and asks
    // for a second popup.
    events::hideRankupStatus.send();
    EXPECT_EQ(percent(), 0);
    EXPECT_TRUE(sees("2"));
    ASSERT_TRUE(until([&] { return popups == 2; }, 3));
    events::hideRankupStatus.send();
    wait(2);
    EXPECT_EQ(player().getRank(), 3);
    EXPECT_EQ(player().getExp(), third + 6);
}

TEST_F(StatusHeaderTest, TheNextSceneGoesOnWithWhatWasNotShown) {
    enter();
    const int second = UserData::getNeedExp(2);
    // Ends 3 points into rank 2, so the rank-up falls into the count that two headers share. If
    // both added the same points, the total would be too high.
    player().increaseExp(second + 3);
    wait(0.8);
    // During the fade, the headers of both scenes count the same experience.
    director().replaceScene(FadeTransition::create(1.f, Scene::with<Place>(false)));
    waitThroughRankups(6);
    EXPECT_EQ(player().getExp(), second + 3);
    EXPECT_EQ(player().getExpTmp(), 0);
    EXPECT_EQ(player().getRank(), 2);
    EXPECT_FLOAT_EQ(percent(), 100.f * 3 / player().getNeedExpInGage());
}

TEST_F(StatusHeaderTest, ASecondRankOfOneGainIsPaidAfterTheGameEndedUnderTheFirstCard) {
    player().setExp(UserData::getNeedExp(2) - 1);  // so near rank 2 that the gain is counted in one step
    enter();
    // The gain ends exactly on the need of rank 3, so nothing is left over that could set off the
    // second rank later.
    player().increaseExp(UserData::getNeedExp(3) - player().getExp());
    ASSERT_TRUE(until([&] { return player().getRank() == 2; }));
    EXPECT_EQ(player().getExpTmp(), 0);
    // A fresh scene replaces the one with the open card, as after a restart. Everything is stored
    // by now, so the new header must find the unpaid rank from the experience alone.
    enter();
    ASSERT_TRUE(until([&] { return player().getRank() == 3; }));
    EXPECT_TRUE(until([this] { return sees("common_bonuspopup_levelup_title_label.png"); }));
}

TEST_F(StatusHeaderTest, AfterTheLastRankExperienceCountsForTickets) {
    player().setDidUnlockFinalGoalReward(1);
    // Starts 10 points before the last rank, so the gain of 15 crosses it.
    player().setRank(lastRank() - 1);
    player().setExp(UserData::getNeedExp(lastRank()) - 10);
    enter();
    player().increaseExp(15);
    wait(0.7);
    ASSERT_TRUE(until([&] { return sees("OK"); }));
    wait(0.5);
    player().increaseExp(5);  // the gauge is gone before the stars of this gain arrive
    tap("OK");
    ASSERT_TRUE(until([&] { return sees("チケットボーナス"); }, 3));
    wait(2);
    EXPECT_EQ(player().getRank(), lastRank());
    const int before = player().getExpForLevelStop();
    // Both gains count in full, 15 + 5 = 20. The 10 points that were missing to the last rank are
    // not taken off.
    EXPECT_EQ(before, 20);
    player().increaseExp(30);
    wait(3);
    EXPECT_EQ(player().getExpForLevelStop(), before + 30);
    EXPECT_EQ(player().getExpForLevelStopTmp(), 0);
    const int need = OtherParameter::getInstance()->getStopLevelBonusNeedExp();
    // The remainder shown is now the need for a ticket bonus less 50, the 20 from before and these
    // 30.
    EXPECT_TRUE(sees("あと" + std::to_string(need - before - 30)));
}

TEST_F(StatusHeaderTest, TheHomesBarMakesRoomForWhatIsEarned) {
    player().setCoin(5);
    enter(true);
    const auto seesStatus = [&] { return sees("common_header_wallet_bg.png"); };
    const auto seesBar = [&] { return sees("home_header_btn_expand.png"); };
    // Right after the start neither is in place. The status comes in first and gives way to the
    // bar about a second later.
    EXPECT_FALSE(seesStatus() || seesBar());
    wait(0.6);
    EXPECT_TRUE(seesStatus() && !seesBar());
    wait(1);
    EXPECT_TRUE(!seesStatus() && seesBar());
    player().increaseCoin(3, 1, false);
    wait(0.6);
    EXPECT_TRUE(seesStatus() && !seesBar());
    wait(2);
    EXPECT_TRUE(seesStatus()) << "it stays until the player taps the gauge";
    EXPECT_EQ(purse(), "8/" + std::to_string(player().getDiamond()));
    tap("common_header_level_gauge_bg.png");
    wait(0.2);
    player().increaseDia(1, true);  // the header is half-way out and comes back
    wait(0.6);
    EXPECT_TRUE(seesStatus() && !seesBar());
    tap("common_header_level_gauge_bg.png");
    wait(0.6);
    tap("home_header_btn_expand.png");
    // The second tap comes while the first is being carried out and must not upset the change.
    tap("home_header_btn_expand.png");
    wait(0.6);
    EXPECT_TRUE(seesStatus() && !seesBar());
    events::headerStatusRefreshGage.send();
    tap("common_header_level_gauge_bg.png");
    wait(0.6);
    EXPECT_TRUE(!seesStatus() && seesBar()) << "a tap on a rebuilt gauge hides the status, too";
}

TEST_F(StatusHeaderTest, TheGoalAppearsWithTheSecondOne) {
    // Both conditions have to hold: step 10 is too early even with 5 goals, 1 goal is too few even
    // at step 12, and step 11 with 2 goals is enough.
    const std::tuple<int, int, bool> cases[] = {{10, 5, false}, {12, 1, false}, {11, 2, true}};
    for (const auto& [tutorial, goals, isShown] : cases) {
        player().setTutorialStatus(tutorial);
        player().setLastUnlockedId(goals);
        enter(true);
        wait(1.6);
        EXPECT_EQ(sees("home_header_btn_goal.png"), isShown) << tutorial << "/" << goals;
    }
}

TEST_F(StatusHeaderTest, ABonusSwitchesTheHomesButtonsOff) {
    player().setTutorialStatus(12);
    player().setLastUnlockedId(2);
    startCrossover();
    enter(true);
    wait(1.6);
    auto& header = only<StatusHeader>();
    // Set on the status header, but the bar's buttons have to obey it, too. The button that
    // expands the status goes on working.
    header.setIsEnabled(false);
    for (const char* const button :
         {"home_header_btn_goal.png", "home_header_btn_menu.png", "sarvenkol_home_btn.png"})
        tap(button);
    wait(0.3);
    // An opened popup would show its OK, and a button that leads elsewhere would start a
    // transition.
    EXPECT_FALSE(sees("OK") || director().isInTransition());
    tap("home_header_btn_expand.png");
    wait(0.6);
    tap("common_header_wallet_bg.png");
    wait(0.3);
    EXPECT_FALSE(sees("OK"));
    header.setIsEnabled(true);
    tap("common_header_wallet_bg.png");
    wait(0.3);
    EXPECT_TRUE(sees("OK"));
}

TEST_F(StatusHeaderTest, TheTicketPurseFollowsItsOwner) {
    player().setTicket(7);
    const ref<TicketStatus> tickets = show(TicketStatus::create());
    player().useTicket(2);
    // Still the old number: using tickets doesn't refresh the purse, its owner has to.
    EXPECT_TRUE(sees("7"));
    tickets->refresh();
    EXPECT_TRUE(sees("5"));
}

}  // namespace
}  // namespace dov
