/*
 * Builds the retry question and brings its ways out to one answer: dia, a video or giving up.
 * Whether a video can be offered is asked once in `init`, and that choice sets the button layout
 * and whether the offer is announced and declined. The dia button leads through `confirm` to
 * `retryDia`, the video button through `video` to `retryVideo`, and the back key does the same as
 * the give-up button.
 */
#include "game/chase/screens/HuntGameRetryPopup.h"

#include "engine/base/Format.h"
#include "game/app/LocalizedString.h"
#include "game/core/OtherParameter.h"
#include "game/core/TimeData.h"
#include "game/core/TimeManager.h"
#include "game/core/UserData.h"
#include "game/shop/DiaPayment.h"
#include "game/shop/screens/DiaBalance.h"
#include "game/ui/AlertView.h"
#include "game/ui/Routes.h"

namespace dov {
namespace {

constexpr Size panelSize{540, 664};
constexpr float middle = 270;
constexpr Vec2 titlePlace{middle, 622};
constexpr Vec2 questionPlace{middle, 538};
constexpr Vec2 picturePlace{middle, 373};
constexpr Vec2 diaBoxPlace{middle, 202};
constexpr Size diaBoxSize{406, 70};
constexpr Vec2 diaCaptionPlace{118, 34};  // in the dia box, like `diaPlace`
constexpr Vec2 diaPlace{214, 35};
constexpr Vec2 onlyButtonPlace{middle, 80};
// With a video on offer, the two buttons sit at 160 and 380, evenly around the middle of the 540
// wide panel.
constexpr Vec2 diaButtonPlace{middle - 110, 80};
constexpr Vec2 videoButtonPlace{middle + 110, 80};
// Negative, so the button lies below the panel's lower edge.
constexpr float giveUpY = -60;

constexpr const char* diaIcon = "images/common_alert_btn_icon_diamond.png";
constexpr const char* greenFile = "images/common_btn_green.png";
constexpr kit::ButtonLook onlyLook =
    kit::green(422, 26).withFile(greenFile).withIcon(diaIcon, {75, 46}, {34, 2});
constexpr kit::ButtonLook diaLook =
    kit::green(224, 22).withFile(greenFile).withIcon(diaIcon, {44, 46}, {20, 7.5f}, 24);
constexpr kit::ButtonLook videoLook =
    kit::blue(224, 22)
        .withFile("images/common_btn_blue.png")
        .withIcon("images/common_alert_btn_icon_movie.png", {44, 46}, {22, 7.5f}, 25)
        .repeating();

// Read from the parameters on each call; the button texts, the balance check and the payment all
// use it.
int price() { return OtherParameter::getInstance()->getHuntGameRetryDiaNum(); }

}  // namespace

bool HuntGameRetryPopup::init() {
    if (!YesNoPopup::init(panelSize, {}, kit::skins::likeAlert("images/hunt_game_fail_bg.png"))) return false;
    // Kept in a field so that the buttons, `announce` and the later `decline` follow the same
    // decision even if the ad's availability changes meanwhile.
    isVideoOffered = AdManager::getInstance()->canShowHuntGameRetryAd();
    kit::title(panel, LocalizedString("hunt_game_retry_popup_title", "タイムアップ..."), titlePlace, 32);
    kit::picture(panel, "images/hunt_game_fail_img.png", picturePlace);
    kit::body(panel, LocalizedString("hunt_game_retry_popup_desc", "もう少し追ってみる？"), questionPlace,
              28);
    addOwnDia();
    addButtons();
    if (isVideoOffered) video.announce();
    return true;
}

void HuntGameRetryPopup::addOwnDia() {
    Node* const box =
        kit::nineSlice(panel, kit::skins::box("images/hunt_game_fail_bg_item.png"), diaBoxSize, diaBoxPlace);
    kit::body(box, LocalizedString("hunt_game_retry_popup_own_dia", "所持数:"), diaCaptionPlace);
    kit::add(box, DiaBalance::create(), diaPlace);
}

void HuntGameRetryPopup::addButtons() {
    kit::brownButton(
        panel, LocalizedString("hunt_game_retry_popup_giveup", "あきらめる"), [this] { giveup(); }, giveUpY);
    // Without a video, the dia button stands alone in the middle with a wider look and a text on
    // one line.
    if (!isVideoOffered) {
        addYes(format(LocalizedString("hunt_game_retry_popup_use_dia2", "ダイヤ%d個でリスタート"), price()),
               onlyButtonPlace, onlyLook);
        return;
    }
    addYes(format(LocalizedString("hunt_game_retry_popup_use_dia", "ダイヤ%d個で\nリスタート"), price()),
           diaButtonPlace, diaLook);
    kit::button(panel, videoLook,
                LocalizedString("hunt_game_retry_popup_watch_video", "動画を観て\nリスタート"),
                videoButtonPlace, [this] { video.watch(); });
}

void HuntGameRetryPopup::showWithCallback(Answer retries) {
    setAnswer(std::move(retries));
    show();
}

bool HuntGameRetryPopup::retryDia() {
    // With a price of 10, a balance of 10 goes on to the payment and 9 opens the shop. The false
    // returned then means that nothing was paid, so this isn't a retry.
    if (UserData::getInstance()->getDiamond() < price()) {
        routes::showDiaShop(*contentLayer);
        return false;
    }
    // The last argument has nothing more to do and just reports success, since the retry itself is
    // started by the popup's callback.
    return payWithDia(price(), "minigame_retry", "minigame_retry", [] { return true; });
}

void HuntGameRetryPopup::retryVideo() {
    // The popup may already be closing when the video ends; a second answer must not follow.
    if (isClosing()) return;
    // Stored before the alert, so the video counts as used even if the player never taps the start
    // button.
    TimeData::getInstance()->setLastHuntGameRetryVideo(gameTime());
    AlertView::showAlert(
        1,
        {LocalizedString("hunt_game_retry_popup_retry_by_video_title", "リトライ"),
         LocalizedString("hunt_game_retry_popup_retry_by_video_body", "もう一度チャレンジ！"),
         LocalizedString("hunt_game_retry_popup_retry_by_video_ok", "スタート！")},
        whileAlive(this, [this](int) { answer(true); }));
}

// `decline` is called only when the video was on offer, matching the `announce` in `init`.
void HuntGameRetryPopup::giveup() {
    answer(false);
    if (isVideoOffered) video.decline();
}

}  // namespace dov
