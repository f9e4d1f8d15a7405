/*
 * Answers the review question and works the popup for the game services as a player would, mostly
 * by pressing the labels on the screen. The results are read from outside the popups: the last
 * opened address, the recorded Java calls and the remembered choice. The tests also play the Java
 * side, by setting its replies and sending its event.
 */
#include <algorithm>

#include "engine/app/Application.h"
#include "engine/java/Java.h"
#include "game/core/Hosts.h"
#include "game/services/Events.h"
#include "game/services/GameSharing.h"
#include "game/services/screens/GameSharingModal.h"
#include "game/services/screens/MenuGooglePlayGamePopup.h"
#include "game/services/screens/ReviewPopup.h"
#include "game/ui/BaseScene.h"
#include "tests/support/Gallery.h"
#include "tests/support/GameTest.h"

namespace dov {
namespace {

GALLERY("game_services", [] { return MenuGooglePlayGamePopup::create(); })
GALLERY("game_services_modal", [] { return GameSharingModal::create(); })

using ReviewPrompt = GameTest;

TEST_F(ReviewPrompt, OnlyAWillingPlayerIsSentToTheStore) {
    const struct {
        std::vector<std::string> answers;  // an empty text means the back key
        bool opensStore;
    } cases[] = {
        {{"いいえ"}, false},
        {{""}, false},
        {{"楽しい！", "やめとく"}, false},
        {{"楽しい！", "おっけー！"}, true},
    };
    for (const auto& [answers, opensStore] : cases) {
        SCOPED_TRACE(answers.back());
        show(Scene::with<BaseScene>());
        // Replaces the address that an earlier case may have left, so that the store's address can
        // come only from this case.
        openUrl("https://before.invalid");
        int calls = 0;
        ReviewPopup::showReviewPopup([&] { ++calls; });
        wait(0.5);
        for (const std::string& answer : answers) {
            // The callback must wait for the end of the whole conversation, not just for one of
            // its answers.
            EXPECT_EQ(calls, 0);
            if (answer.empty()) {
                back();
            } else {
                tap(answer);
            }
            wait(0.6);
        }
        EXPECT_EQ(lastOpenedUrl() == hosts::store + "?hl=ja", opensStore);
        // This text appears only for a player who is not sent to the store, and it needs an OK of
        // its own.
        EXPECT_NE(sees("てんちょーの反省"), opensStore);
        if (!opensStore) tap("OK");
        wait(0.6);
        EXPECT_EQ(calls, 1);
    }
}

class GameServicesPopup : public GameTest {
  protected:
    GameServicesPopup() {
        show(MenuGooglePlayGamePopup::create());
        wait(0.5);
    }
    void report(int status) {
        // The reply must be in place before the event is sent, so that a popup that asks while
        // handling the event hears the matching state.
        java::answerWith("GooglePlusManager", "isSignedIn", status == 0);
        events::gameServices.send(status);
        wait(0.5);
    }
    static long callsOf(const std::string& method) {
        return std::ranges::count_if(java::asked(), [&](const std::string& call) {
            // The bracket keeps methods whose names merely begin the same way out of the count.
            return call.starts_with("GooglePlusManager." + method + "(");
        });
    }
};

TEST_F(GameServicesPopup, AFailedSignInChangesNothing) {
    tap(Vec2{426, 374});
    EXPECT_EQ(callsOf("googlePlayGameServicesSignIn"), 1);
    report(-1);
    EXPECT_FALSE(sees("ログインしました"));
    EXPECT_EQ(GameSharing::getChoice(), GameSharing::Choice::none);
    // The last row is pressed twice, because the message must come again after it was closed.
    for (const char* row : {"リーダーボード", "自分の実績", "自分の実績"}) {
        press(row);
        EXPECT_TRUE(sees("ログインしてください")) << row;
        press("OK");
    }
    EXPECT_EQ(callsOf("googlePlayGameServicesShowLeaderboards") + callsOf("onShowAchievementsRequested"), 0);
}

TEST_F(GameServicesPopup, RemembersSigningInAndOut) {
    report(0);
    EXPECT_TRUE(sees("ログインしました"));
    EXPECT_EQ(GameSharing::getChoice(), GameSharing::Choice::signedIn);
    press("OK");
    press("リーダーボード");
    EXPECT_EQ(callsOf("googlePlayGameServicesShowLeaderboards"), 1);
    press("自分の実績");
    EXPECT_EQ(callsOf("onShowAchievementsRequested"), 1);

    press("ログアウト");
    EXPECT_EQ(callsOf("googlePlayGameServicesSignOut"), 1);
    press("OK");
    EXPECT_EQ(GameSharing::getChoice(), GameSharing::Choice::signedOut);
    EXPECT_FALSE(sees("リーダーボード"));
}

}  // namespace
}  // namespace dov
