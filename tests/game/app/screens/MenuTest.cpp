/*
 * Walks through the menu and its settings as a player does, by taps, drags and the back key, and
 * checks both what is on screen and what is stored. Each test of the class begins on the home with
 * the menu already open, because the constructor opens it.
 */
#include "game/app/screens/MenuPopup.h"

#include "engine/app/Application.h"
#include "engine/io/Settings.h"
#include "game/app/SoundManager.h"
#include "game/app/screens/SettingPopup.h"
#include "game/services/LocalNotificationManager.h"
#include "game/ui/BaseScene.h"
#include "game/ui/Routes.h"
#include "tests/support/Gallery.h"
#include "tests/support/GameTest.h"

namespace dov {
namespace {

GALLERY("menu", [] { return MenuPopup::create(); })
GALLERY("settings", [] { return SettingPopup::create(); })

class MenuTest : public GameTest {
  protected:
    MenuTest() {
        show(routes::home());
        // An EXPECT, since the fatal ASSERT macros can't be used in a constructor.
        EXPECT_TRUE(until([this] { return sees("home_header_btn_menu.png"); }, 5));
        wait(0.5);
        tap("home_header_btn_menu.png");
        wait(0.5);
    }
};

TEST_F(MenuTest, SettingsAreShownAsStoredAndStoredAtOnce) {
    // Switched off before the page is built, so the page has to show a stored value, and the
    // switched-on picture tapped below is the one for the sound.
    LocalNotificationManager::toggleNotification(false);
    tap("設定");
    wait(0.5);
    EXPECT_TRUE(sees("menu_btn_switch_off.png"));
    EXPECT_FALSE(settings().has("DefaultKeyCanPlaySound")) << "Showing a row stores nothing";
    tap("BGM・SE");
    EXPECT_TRUE(SoundManager::canPlaySound()) << "Tapping the row's text changes nothing";
    tap("menu_btn_switch_on.png");
    EXPECT_FALSE(SoundManager::canPlaySound());
    EXPECT_FALSE(LocalNotificationManager::canSendLocalNotification()) << "The other setting must not change";
}

TEST_F(MenuTest, TheRankingOfOtherPhonesAsksToSignInAndLeavesTheMenuUsable) {
    // The constructor opened the menu under the other platform, so it is closed and opened again
    // after the change.
    back();
    wait(0.5);
    setPlatform(Platform::iphone);
    tap("home_header_btn_menu.png");
    wait(0.5);
    // Drops any earlier message, so that the one compared below comes from the tap.
    takeSystemMessage();
    tap("ランキング");
    setPlatform(Platform::android);
    EXPECT_EQ(takeSystemMessage(), "ログインしてください");
    wait(0.5);
    tap("設定");
    wait(0.5);
    EXPECT_TRUE(sees("BGM・SE"));
}

TEST_F(MenuTest, PagesReturnToTheOpenSettings) {
    tap("設定");
    wait(0.5);
    drag({426, 400}, {426, 900}, 0.5);
    wait(1.5);
    tap("ライセンス");
    wait(0.5);
    EXPECT_EQ(robot::scene(), "WebViewScene");
    back();
    wait(0.5);
    EXPECT_TRUE(sees("ライセンス"));
    tap("公式");
    EXPECT_FALSE(lastOpenedUrl().empty());

    // Each back now leaves one layer: the settings, then the menu, and on the bare home it asks
    // whether to quit.
    back();
    wait(0.5);
    EXPECT_FALSE(sees("アプリの各種設定"));
    EXPECT_TRUE(sees("MENU"));
    back();
    wait(0.5);
    EXPECT_FALSE(sees("MENU"));
    back();
    wait(0.5);
    EXPECT_TRUE(sees("アプリを終了しますか"));
    tap("終了する");
    wait(0.5);
    EXPECT_TRUE(director().hasEnded());
}

}  // namespace
}  // namespace dov
