/*
 * Builds a popup with three rows: two open game service screens and the third signs in or out. The
 * rows for the screens check the sign-in state when tapped and show a message if the player is
 * signed out. The account row follows offersSignOut, which refresh() sets together with the
 * caption. Signing in ends later, through events::gameServices, which leads to signInEnded();
 * signing out is handled at once in signOut(). Both record the player's choice in GameSharing.
 */
#include "game/services/screens/MenuGooglePlayGamePopup.h"

#include "game/app/LocalizedString.h"
#include "game/services/Events.h"
#include "game/services/GameSharing.h"
#include "game/ui/AlertView.h"
#include "game/ui/Kit.h"

namespace dov {
namespace {

constexpr kit::Skin panelSkin{"images/menu_googleplaygame_bg.png", {0, 0, 185, 125}, {95, 78, 2, 2}};
constexpr kit::Skin rowSkin{"images/menu_googleplaygame_cell.png", {0, 0, 24, 24}, {11, 11, 2, 2}};
constexpr Size panelSize{492, 616};
constexpr Vec2 titlePlace{245, 572};
constexpr Vec2 descriptionPlace{248, 478};
constexpr Size rowSize{394, 98};
constexpr Vec2 leaderboardPlace{245, 370};
constexpr Vec2 achievementsPlace{245, 242};
constexpr Vec2 accountPlace{245, 114};
constexpr Vec2 iconPlace{54, 51};
constexpr Vec2 besideIcon{230, 51};
constexpr float closeY = -60;

// The button gets an empty caption because the callers put their own icon or label on the returned
// row.
MenuItemFile* addRow(Node* panel, Vec2 at, std::function<void()> tapped) {
    return kit::button(panel, kit::ButtonLook{rowSkin, rowSize}.repeating(), "", at, std::move(tapped));
}

}  // namespace

bool MenuGooglePlayGamePopup::init() {
    if (!PopupBaseLayer::init()) return false;
    NineSlice* const panel = kit::panel(contentLayer, panelSize, panelSkin);
    kit::title(panel, LocalizedString("menu_google_play_game_popup_title", "Google Play ゲーム"), titlePlace,
               32)
        ->setSpacing(-1.6f);
    kit::body(panel,
              LocalizedString("menu_google_play_game_popup_desc",
                              "Googleアカウントでログインすると、\nスコアや実績の確認などが出来るわん"),
              descriptionPlace, 24)
        ->setSpacing(-1.2f);
    kit::closeButton(panel, [this] { closeAlert(); }, closeY);

    // This helper may capture by reference as it runs only within init(). The tap handler inside
    // it outlives init(), so it copies `this` and the function pointer instead.
    const auto addScreen = [&](Vec2 at, const std::string& name, const char* icon, void (*open)()) {
        MenuItemFile* const row = addRow(panel, at, [this, open] {
            // Asked at each tap and not when the row is built, since the player can sign in while
            // the popup is open.
            if (GameSharing::isSignedIn()) {
                open();
            } else {
                notLogIn();
            }
        });
        kit::picture(row, icon, iconPlace);
        kit::text(row, name, besideIcon, 35);
    };
    addScreen(leaderboardPlace, LocalizedString("menu_google_play_game_popup_leaderboard", "リーダーボード"),
              "images/menu_googleplaygame_icon_leaderboard.png", GameSharing::showLeaderboards);
    addScreen(achievementsPlace, LocalizedString("menu_google_play_game_popup_achievement", "自分の実績"),
              "images/menu_googleplaygame_icon_ahievement.png", GameSharing::showAchievementsRequested);
    MenuItemFile* const account = addRow(panel, accountPlace, [this] {
        // Uses the stored flag and not a fresh query, so a tap does what the caption on the row
        // says.
        if (offersSignOut) {
            signOut();
        } else {
            GameSharing::signIn();
        }
    });
    // Left empty here because refresh() supplies the text. The label must exist before refresh()
    // is called, which uses the pointer without a check.
    accountCaption = kit::text(account, "", rowSize.center(), 35);

    refresh();
    // Subscribed last, when the caption that signInEnded() updates is in place.
    on(events::gameServices, [this](int status) { signInEnded(status); });
    return true;
}

// Reads the state once for both flag and caption, so that the two can't disagree. Call it whenever
// the sign-in state may have changed.
void MenuGooglePlayGamePopup::refresh() {
    offersSignOut = GameSharing::isSignedIn();
    accountCaption->setText(offersSignOut
                                ? LocalizedString("menu_google_play_game_popup_logout", "ログアウト")
                                : LocalizedString("menu_google_play_game_popup_login", "ログイン"));
}

// The caption isn't refreshed here, because the popup closes as soon as the message is answered.
void MenuGooglePlayGamePopup::signOut() {
    GameSharing::signOut();
    AlertView::showMessageBox(
        LocalizedString("menu_google_play_game_popup_logout_alert_title", "ログアウト"),
        LocalizedString("menu_google_play_game_popup_logout_alert_body", "ログアウトしました"),
        [this](int) {
            closeAlert();
            // The choice is stored only when the message is answered, not at the tap on the row.
            GameSharing::setChoice(GameSharing::Choice::signedOut);
        },
        contentLayer);
}

// The row is refreshed for any status, so it also shows the true state after a failed attempt.
// Only status 0 goes on to store the choice and confirm it; other values end here without a
// message.
void MenuGooglePlayGamePopup::signInEnded(int status) {
    refresh();
    if (status != 0) return;
    GameSharing::setChoice(GameSharing::Choice::signedIn);
    AlertView::showMessageBox(LocalizedString("menu_google_play_game_popup_success_title", "ログイン"),
                              LocalizedString("menu_google_play_game_popup_success_body", "ログインしました"),
                              {}, contentLayer);
}

// The message only asks the player to sign in; it doesn't start the sign-in, which is left to the
// account row.
void MenuGooglePlayGamePopup::notLogIn() {
    AlertView::showMessageBox(
        LocalizedString("menu_google_play_game_popup_not_login_title", "ログイン"),
        LocalizedString("menu_google_play_game_popup_not_login_body", "ログインしてください"), {},
        contentLayer);
}

}  // namespace dov
