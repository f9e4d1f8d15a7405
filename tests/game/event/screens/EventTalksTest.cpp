/*
 * Plays the event talks and the campaign notice as a player would, tapping on until a text appears
 * or the scene changes. The stored progress decides which scene follows the home. The tests check
 * at which point of a talk that progress moves: some flags change as the talk begins, others only
 * when it has been heard to the end.
 */
#include "engine/app/Application.h"
#include "game/app/SoundManager.h"
#include "game/arena/CollaborationCookingArenaManager.h"
#include "game/core/Hosts.h"
#include "game/core/SystemData.h"
#include "game/event/CollaborationManager.h"
#include "game/event/IllegalManager.h"
#include "game/event/screens/CollaboTicketGetPopup.h"
#include "game/event/screens/CollaborationPopup.h"
#include "tests/game/event/Visiting.h"
#include "tests/support/Gallery.h"

namespace dov {
namespace {

GALLERY("crossover_notice", [] { return CollaborationPopup::create(); })
GALLERY("crossover_ticket", [] {
    return CollaboTicketGetPopup::create("コラボチケット", "シェフくんの衣装の\n引き換えチケットをゲット！");
})
GALLERY("talk_crossover", routes::crossoverStory, 6)
GALLERY("talk_vegetable_trader", routes::foodTraderStory, 6)
GALLERY("talk_fish_trader", routes::fishTraderStory, 6)
GALLERY("talk_dia_trader", routes::diaTraderStory, 6)
GALLERY("talk_world_mode", [] { return routes::worldModeStory(0); })
GALLERY("talk_clock", [] { return routes::clockStory(3); })

struct EventTalks : tests::Visiting {
    EventTalks() { preparedPlayer::load("middle"); }

    bool readsUntil(const std::string& text) {
        return readsOn([&] { return sees(text); });
    }
    // Remembers the current scene and taps until it is another one. The talk must already be on
    // the screen, or the change into it would be taken for its end.
    bool readsToTheEnd() {
        const std::string talk = robot::scene();
        return readsOn([&] { return robot::scene() != talk; });
    }
    // Opens the campaign for practically any clock, from 0 to 9999999999, then enters through the
    // start scene, where the notice comes up after the button is pressed.
    void startDuringTheCampaign() {
        const ref<SystemData> system = SystemData::create();
        system->setCollaboIsEnable("on");
        system->setCollaboStartDate("0");
        system->setCollaboEndDate("9999999999");
        show(routes::start());
        wait(0.5);
        press("start_btn.png");
    }
    void tapCampaignButton() {
        EXPECT_TRUE(
            until([&] { return sees("sarvenkol_home_btn.png"); }));  // hidden until the header slides away
        wait(1);
        tap("sarvenkol_home_btn.png");
    }

    CollaborationManager& campaign = *CollaborationManager::getInstance();
};

TEST_F(EventTalks, WorldModeBeginsOnlyWhenItsTalkWasHeardToTheEnd) {
    const char* const airplane = "talk_tutorial_img_airplane.png";
    const struct {
        const char* player;
        const char* withBalloon;
        const char* afterBalloon;
    } talks[] = {{"unexplained 26", "いつのまに買ったの", "貸してくれるわん"},
                 {"explained 26", "常連さんに借りたわん", "よーし、行こう"}};
    // Neither round reads to the end, so the talk is still due when the home is entered the second
    // time. The two players differ in whether explanation 26 was seen, which changes the lines
    // around the airplane.
    for (const auto& talk : talks) {
        goHome({"value last_unlocked_id 8", talk.player});
        ASSERT_TRUE(reaches("WorldModeStartEventScene", 5));
        EXPECT_TRUE(sees("illust_bg_talk_home_8.png"));
        ASSERT_TRUE(readsUntil(talk.withBalloon));
        wait(1.5);
        EXPECT_TRUE(sees(airplane));
        ASSERT_TRUE(readsUntil(talk.afterBalloon));
        wait(0.5);
        EXPECT_FALSE(sees(airplane));
        EXPECT_FALSE(player().isWorldModeOn());
    }
    // Finishes the second talk, and only now does world mode go on.
    EXPECT_TRUE(readsToTheEnd() && reaches("HomeScene", 5));
    EXPECT_TRUE(player().isWorldModeOn());
}

TEST_F(EventTalks, EachCheatBringsTheNextTalkAndTheThirdTheMark) {
    goHome();
    for (int cheat = 1; cheat <= 3; ++cheat) {
        // Holds at the start of each round: the talk before has been heard, and the mark is not
        // yet earned.
        EXPECT_FALSE(IllegalManager::shouldShowIllegalEvent() || IllegalManager::shouldShowIllegalIcon());
        IllegalManager::proceedIllegalFlag();
        IllegalManager::proceedIllegalFlag();  // ignored while a talk is due
        EXPECT_EQ(timesAsked("cheat_" + std::to_string(cheat)), 1);
        EXPECT_TRUE(IllegalManager::shouldShowIllegalEvent());

        IllegalManager::moveToIllegalScene();
        // Moving to the scene already advances the status, before a line is read: 2, 4 and 6 for
        // the three cheats.
        EXPECT_EQ(IllegalManager::getStatus(), 2 * cheat);
        wait(3);
        EXPECT_EQ(robot::scene(), "IllegalEventScene");
        EXPECT_EQ(SoundManager::getInstance()->getCurrentBGM(), 9);
        EXPECT_TRUE(readsToTheEnd() && reaches("HomeScene", 5));
    }
    // After the third talk another cheat brings the mark instead of a talk, and no fourth report
    // is sent.
    IllegalManager::proceedIllegalFlag();
    EXPECT_TRUE(IllegalManager::shouldShowIllegalIcon());
    EXPECT_EQ(timesAsked("cheat_"), 3);
}

TEST_F(EventTalks, TheCrossoverNoticeIsPutOffOnlyByItsBoxAndItsCloseButton) {
    const struct {
        int ticks;
        bool byBackKey, isPutOff;
    } cases[] = {{2, false, false}, {1, true, false}, {1, false, true}};
    for (const auto& [ticks, byBackKey, isPutOff] : cases) {
        startDuringTheCampaign();
        for (int i = 0; i < ticks; ++i) tap("3日間表示しない");
        if (byBackKey) {
            back();
        } else {
            tap("とじる");
        }
        EXPECT_TRUE(reaches("HomeScene", 5));
        EXPECT_EQ(campaign.isDismissForAWhile(), isPutOff);
    }
    // Nothing is closed this time: the home is reached directly because the notice stays away.
    startDuringTheCampaign();
    EXPECT_TRUE(reaches("HomeScene", 5));
}

TEST_F(EventTalks, TheCrossoverNoticeOpensItsLinkAndTheCampaignIsIntroducedOnce) {
    startDuringTheCampaign();
    press("詳細を見る");
    // Pressed again to show that the notice stays open after following its link and that both taps
    // are counted.
    press("詳細を見る");
    EXPECT_EQ(lastOpenedUrl(), hosts::store);
    EXPECT_EQ(timesAsked("tap_link"), 2);
    press("とじる");
    ASSERT_TRUE(reaches("HomeScene", 5));

    tapCampaignButton();
    ASSERT_TRUE(reaches("CollaboEventScene", 5));
    // Entering the talk does not mark it as heard; that needs reading to its end.
    EXPECT_TRUE(campaign.needShowCollaboEvent());
    EXPECT_TRUE(readsToTheEnd() && reaches("CollaboCookingArenaScene", 5));
    goHome();
    // With the introduction heard, the button leads straight to the arena.
    tapCampaignButton();
    EXPECT_TRUE(reaches("CollaboCookingArenaScene", 5));

    // Once a stage is running, the button skips the arena's entrance and returns to the stage.
    CollaborationCookingArenaManager::getInstance()->start(1);
    goHome();
    tapCampaignButton();
    EXPECT_TRUE(reaches("CollaboCookingArenaStageScene", 5));
}

}  // namespace
}  // namespace dov
