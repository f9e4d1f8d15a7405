/*
 * Builds the popup for a player without hunt points and gives one point back for a redcow or a
 * video. A redcow goes through recoverHuntPoint and a confirmation, a watched video through
 * VideoOffer to recoverHuntPointByVideo. Both paths end in closeWithPopup, but only if
 * huntPointRecovery reports success. Alert callbacks that use the popup are wrapped in whileAlive,
 * because it may be gone by the time the player answers.
 */
#include "game/home/screens/HomeHuntPointShortagePopup.h"

#include "game/app/LocalizedString.h"
#include "game/app/SoundManager.h"
#include "game/core/UserData.h"
#include "game/home/HuntPointRecovery.h"
#include "game/home/screens/LeaveHome.h"
#include "game/progress/TutorialManager.h"
#include "game/ui/AlertView.h"
#include "game/ui/CountdownLabel.h"
#include "game/ui/Kit.h"
#include "game/ui/Routes.h"

namespace dov {
namespace {

constexpr char redcowIcon[] = "images/common_alert_btn_icon_redcow.png";
// Takes the place of the two narrow buttons. These are 214 wide with their middles at 157 and 383,
// so together they reach from 50 to 490, about the width of this one.
constexpr kit::ButtonLook wideRedcowButton =
    kit::green(442, 26).repeating().withIcon(redcowIcon, {95, 46}, {22, 1});
constexpr kit::ButtonLook redcowButton =
    kit::green(214, 22).repeating().withIcon(redcowIcon, {44, 46}, {23, 1}, 30);
constexpr kit::ButtonLook videoButton =
    kit::blue(214, 22).repeating().withIcon("images/common_alert_btn_icon_movie.png", {44, 46}, {23, 1}, 30);

void offerTheShop() {
    const AlertView::Texts texts{
        LocalizedString("home_hunt_point_shortage_popup_store_title", "ハントポイント回復"),
        LocalizedString("home_hunt_point_shortage_popup_store_body",
                        "レッドカウがありません\nショップにいきますか？"),
        LocalizedString("home_hunt_point_shortage_popup_store_cancel", "キャンセル"),
        LocalizedString("home_hunt_point_shortage_popup_store_ok", "ショップへ")};
    AlertView::showAlert(1, texts, [](int index) {
        // The callback captures nothing from the popup, so it needs no whileAlive.
        if (index == AlertView::second) leaveHome([] { return routes::shop(true); }, 0.2f);
    });
}

}  // namespace

bool HomeHuntPointShortagePopup::init() {
    if (!PopupBaseLayer::init()) return false;
    NineSlice* const panel =
        kit::panel(contentLayer, {540, 716}, kit::skins::likeAlert("images/home_stophunt_bg.png"));
    kit::title(panel, LocalizedString("home_hunt_point_shortage_popup_title", "ハントポイントが0です"),
               {258, 675}, 28);
    kit::body(panel,
              LocalizedString("home_hunt_point_shortage_popup_desc", "疲れてハントに\n出発できないよー"),
              {254, 575}, 28);
    kit::picture(panel, "images/home_stophunt_img.png", {254, 425});

    kit::nineSlice(panel, kit::skins::box("images/home_stophunt_bg_items.png"), {406, 152}, {270, 243});
    kit::text(panel, LocalizedString("home_hunt_point_shortage_popup_left_tile", "回復まであと:"), {189, 270},
              24);
    // The label receives the function rather than a number, so it can ask for the remaining time
    // again as it counts down.
    CountdownLabel::addTo(panel, {358, 272}, 42, CountdownLabel::minutes, huntPointRecovery::secondsToNext);
    kit::text(panel, LocalizedString("home_hunt_point_shortage_popup_redcow", "レッドカウ所持数:"),
              {204, 209}, 22);
    kit::picture(panel, "images/common_icon_redcow.png", {346, 211});
    // The number is written once. It needs no update after a redcow has been drunk, because the
    // popup then closes.
    kit::text(panel, std::to_string(UserData::getInstance()->getRedcow()), {370, 209},
              {.size = 30, .anchor = kit::leftMiddle});

    // During the tutorial, the player can just wait or close the popup.
    if (TutorialManager::didFinishTutorial()) addRecoveryButtons(panel);
    kit::closeButton(panel, [this] { closeAlert(); })->setPosition(256, -60);
    return true;
}

void HomeHuntPointShortagePopup::addRecoveryButtons(Node* panel) {
    const auto drink = [this] { recoverHuntPoint(); };
    // Decided once, when the popup is built. Without an ad there is no video button, and the video
    // is not announced either.
    if (!AdManager::getInstance()->canShowHuntpointRecoverAd()) {
        kit::button(panel, wideRedcowButton,
                    LocalizedString("home_hunt_point_shortage_popup_recover_redcow2", "レッドカウで1回復"),
                    {271, 84}, drink);
        return;
    }
    kit::button(panel, redcowButton,
                LocalizedString("home_hunt_point_shortage_popup_recover_redcow", "レッドカウ\nで1回復"),
                {157, 84}, drink);
    kit::button(panel, videoButton,
                LocalizedString("home_hunt_point_shortage_popup_recover_video", "動画をみて\n1回復"),
                {383, 84}, [this] { video.watch(); });
    video.announce();
}

void HomeHuntPointShortagePopup::recoverHuntPoint() {
    // The count is read again at the tap. With 0 redcows the player is offered the shop instead of
    // a confirmation.
    if (UserData::getInstance()->getRedcow() < 1) return offerTheShop();
    const AlertView::Texts texts{
        LocalizedString("home_hunt_point_shortage_popup_confirm_title", "ハントポイント回復"),
        LocalizedString("home_hunt_point_shortage_popup_confirm_body",
                        "レッドカウを1本消費して\nハントポイントを1回復するワン？"),
        LocalizedString("home_hunt_point_shortage_popup_confirm_cancel", "キャンセル"),
        LocalizedString("home_hunt_point_shortage_popup_confirm_ok", "回復する")};
    AlertView::showAlert(1, texts, whileAlive(this, [this](int index) {
                             // The order of the conditions matters: the redcow is drunk only after
                             // the second button has been chosen. If drinking fails, the popup
                             // stays open without a message.
                             if (index == AlertView::second && huntPointRecovery::drinkRedcow())
                                 closeWithPopup();
                         }));
}

// Runs when VideoOffer calls back. Without a granted reward, the popup stays as it is.
void HomeHuntPointShortagePopup::recoverHuntPointByVideo() {
    if (huntPointRecovery::rewardVideo()) closeWithPopup();
}

// The popup stays open behind the message and closes when the player confirms it. Call this only
// after the point has been added, because the text says so.
void HomeHuntPointShortagePopup::closeWithPopup() {
    SoundManager::playSEHuntPointRecover(false);
    AlertView::showMessageBox(
        LocalizedString("home_hunt_point_shortage_popup_recover_title", "ハントポイント"),
        LocalizedString("home_hunt_point_shortage_popup_recover_body", "ハントポイントが1回復したよ！"),
        whileAlive(this, [this](int) { closeAlert(); }));
}

}  // namespace dov
