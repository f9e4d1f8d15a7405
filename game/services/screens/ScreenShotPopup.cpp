/*
 * Shows a captured picture in a frame with buttons to save it or to post it through SNSManager.
 * Whether the share bonus is open is read once in init(), and that answer decides both the text
 * and whether a share is listened for. When a share is reported, shareSucceed() tries to pay the
 * bonus, and a message then closes the popup. Without a bonus the popup stays open after a share
 * until the player closes it.
 */
#include "game/services/screens/ScreenShotPopup.h"

#include <algorithm>

#include "game/app/LocalizedString.h"
#include "game/services/SNSManager.h"
#include "game/services/ShareBonus.h"
#include "game/services/ShareTextManager.h"
#include "game/ui/AlertView.h"
#include "game/ui/Kit.h"
#include "game/ui/Share.h"

namespace dov {
namespace {

constexpr kit::Skin frameSkin = kit::skins::box("images/home_photo_bg_item.png");
constexpr kit::ButtonLook saveLook = kit::plain("images/home_photo_btn_save.png", 20, colors::white, {0, 2});
constexpr kit::ButtonLook shareLook =
    kit::plain("images/home_photo_btn_share.png", 20, colors::white, {18, 2}).repeating();
constexpr Size panelSize{512, 716};
constexpr Vec2 titlePlace{256, 675};
constexpr Vec2 descriptionPlace{256, 584};
constexpr Size frameSize{386, 370};
constexpr Vec2 framePlace{256, 345};
constexpr Vec2 photoPlace{193, 187};
constexpr float photoSide = 310;
constexpr Vec2 savePlace{393, 185};
constexpr Vec2 sharePlace{255, 87};
constexpr float closeY = -60;

// The first text promises a hunt point once a day for sharing, so it may be used only when the
// bonus is open.
std::string description(bool hasBonus) {
    return hasBonus ? LocalizedString("screen_shot_popup_desc2",
                                      "シェアかツイートをすると一日一回\nハントポイントが1回復するわん")
                    : LocalizedString("screen_shot_popup_desc1",
                                      "シェアかツイートで\nみんなにレストランを自慢するわん！");
}

}  // namespace

bool ScreenShotPopup::init(const std::string& imagePath, const std::string& action) {
    if (!PopupBaseLayer::init()) return false;
    const bool hasBonus = shareBonus::isOpen();
    // Registered only with an open bonus, so a share from a popup that promised nothing pays
    // nothing.
    if (hasBonus) kit::onFirstShare(*this, [this] { return shareSucceed(); });

    NineSlice* const panel = kit::panel(contentLayer, panelSize);
    kit::title(panel, LocalizedString("screen_shot_popup_title", "みんなに自慢しよう"), titlePlace, 32);
    kit::body(panel, description(hasBonus), descriptionPlace, 24);
    NineSlice* const frame = kit::nineSlice(panel, frameSkin, frameSize, framePlace);
    Sprite* const photo = kit::picture(frame, imagePath, photoPlace);
    // Fits the longer side into 310 and keeps the proportions. A 640 by 960 photo is scaled by 310
    // / 960, to about 207 by 310. As photoSide is itself among the values compared, the scale
    // can't exceed 1, so smaller photos aren't enlarged.
    photo->setScale(photoSide / std::max({photoSide, photo->size().width, photo->size().height}));

    kit::closeButton(panel, [this] { closeAlert(); }, closeY);
    kit::button(panel, saveLook, LocalizedString("screen_shot_popup_save", "保存する"), savePlace,
                [imagePath] { SNSManager::getInstance()->saveImage(imagePath); });
    // Copies the path and the action, since init() only has references to them and the button can
    // be tapped long after it returned. The text is fetched at the tap.
    kit::button(panel, shareLook, LocalizedString("sns_share_l", "シェアする"), sharePlace, [=] {
        SNSManager::getInstance()->post(SNSType::Share, ShareTextManager::getInstance()->getCameraText(),
                                        imagePath.c_str(), action);
    });
    return true;
}

// Returns whether the bonus was paid. If pay() refuses, no message appears and the popup stays
// open.
bool ScreenShotPopup::shareSucceed() {
    if (!shareBonus::pay()) return false;
    AlertView::showMessageBox(
        LocalizedString("screen_shot_popup_bonus_title", "シェアボーナス"),
        LocalizedString("screen_shot_popup_bonus_body", "ハントポイントが１回復しました！"),
        [this](int) { closeAlert(); }, contentLayer);
    return true;
}

}  // namespace dov
