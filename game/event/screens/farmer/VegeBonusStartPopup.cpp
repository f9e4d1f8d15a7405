/*
 * Builds the farmer's offer and leads from it to the field in one of two ways: a share that is
 * reported as successful, or a paid dia question. Both end in `startVegeBonus`, which accepts a
 * single time and then shows a message whose answer changes the scene. From then on `isAccepted`
 * blocks a refusal and a late payment. The farmer's next visit is scheduled on a refusal or just
 * before the change of scene.
 */
#include "game/event/screens/farmer/VegeBonusStartPopup.h"

#include "game/app/LangManager.h"
#include "game/app/LocalizedString.h"
#include "game/core/tables/MasterTable.h"
#include "game/event/Events.h"
#include "game/event/screens/farmer/VegeBonusScene.h"
#include "game/hunt/HuntTargetManager.h"
#include "game/services/Events.h"
#include "game/services/SNSManager.h"
#include "game/services/ShareTextManager.h"
#include "game/shop/screens/DiaUseConfirmPopup.h"
#include "game/ui/AlertView.h"
#include "game/ui/SceneChange.h"
#include "game/ui/Share.h"

namespace dov {
namespace {

constexpr int diaPrice = 2;

constexpr kit::Skin panelSkin{"images/home_farmer_bg.png", {0, 0, 205, 125}, {105, 78, 2, 2}};
constexpr Size panelSize{512, 716};
constexpr Vec2 titleAt{258, 674};
constexpr Vec2 offerAt{255, 579};
constexpr Vec2 pictureAt{255, 422};
constexpr Size boxSize{426, 166};
constexpr Vec2 boxAt{255, 212};
constexpr Vec2 captionInBox{208, 121};
constexpr Vec2 shareAt{255, 183};
constexpr kit::ButtonLook diaButton{
    .skin = {"images/home_farmer_btn_diamond.png", {0, 0, 72, 56}, {56, 0, 2, 56}},
    .size = {326, 56},
    .caption = {.size = 20, .width = 0, .offset = {19, 0}, .spacing = -1.5f},
    .repeats = true};
constexpr Vec2 diaButtonAt{255, 71};
// Negative, so the refusal sits below the lower edge of the panel.
constexpr float refuseY = -60;

/// For the shared text: an animal's meat and a vegetable that goes well with it.
struct Pairing {
    int huntTargetId = 0;
    std::string meat;
    std::string vegetable;

    // The id column has a fixed name, but the two name columns are chosen through the language
    // key, so a record holds the words of just one language.
    void read(MasterColumns& columns) {
        columns("hunt_target_id", huntTargetId);
        columns(LangManager::getLocalizedKey("meat_name").c_str(), meat);
        columns(LangManager::getLocalizedKey("vegetable_name").c_str(), vegetable);
    }
};

// Without a pairing for the animal, the text that names no foods is used, so a gap in the table
// doesn't stop the share.
std::string shareTextFor(int huntTargetId) {
    ShareTextManager& texts = *ShareTextManager::getInstance();
    const Pairing* const pairing =
        findRecord(masterTable<Pairing>("vege_bonus_share.json"), &Pairing::huntTargetId, huntTargetId);
    return pairing ? texts.getVegeBonusText(pairing->meat, pairing->vegetable) : texts.getVegeBonusText();
}

}  // namespace

bool VegeBonusStartPopup::init(VegeBonusData offered) {
    if (!PopupBaseLayer::init()) return false;
    // Kept in the popup because `moveToField` needs the stage and the foods long after `init` has
    // returned.
    game = std::move(offered);
    Node* const panel = kit::panel(contentLayer, panelSize, panelSkin);
    kit::title(panel, LocalizedString("vege_bonus_start_popup_title", "食材取り放題"), titleAt, 32);
    kit::text(panel,
              LocalizedString("vege_bonus_start_popup_desc",
                              "うちの農場を宣伝してくれたら\nタダで取り放題させちゃる！"),
              offerAt, {.spacing = -1.3f});
    kit::picture(panel, "images/home_farmer_img.png", pictureAt);
    Node* const box =
        kit::nineSlice(panel, kit::skins::box("images/home_farmer_bg_item.png"), boxSize, boxAt);
    kit::text(box, LocalizedString("vege_bonus_start_popup_desc2", "宣伝して取り放題！"), captionInBox,
              {.spacing = -2.6f});

    kit::shareButton(panel, shareAt, [this] { share(SNSType::Share); });
    kit::button(panel, diaButton, LocalizedString("vege_bonus_start_popup_dia", "ダイヤを支払って取り放題"),
                diaButtonAt, [this] { showDiaAlert(); });
    kit::brownButton(
        panel, LocalizedString("vege_bonus_start_popup_cancel", "断る"), [this] { cancel(); }, refuseY);
    // The share button itself grants nothing. The game starts with this event, which may come
    // while the dia question is already open.
    on(events::snsShareSuccess, [this] { startVegeBonus(); });
    return true;
}

// Both the back key and the refusal button come here. After acceptance they do nothing, so the
// popup stays for the message that leads to the field. The next visit is set before the event goes
// out, so its listeners already find the new time.
void VegeBonusStartPopup::cancel() {
    if (isAccepted) return;
    VegeBonusManager::setNextVegeTime();
    events::vegeBonusCancel.send();
    closeAlert();
}

void VegeBonusStartPopup::share(SNSType type) {
    // Picked once and used for both the text and the picture, so that they are about the same
    // animal.
    const int animal = HuntTargetManager::getInstance()->getHuntTargetIdForVegeBonusShareRandomly();
    SNSManager::getInstance()->postFarmerImage(type, shareTextFor(animal), animal, "vege_game");
}

void VegeBonusStartPopup::showDiaAlert() {
    const DiaUseConfirmPopup::Question question{
        diaPrice, LocalizedString("vege_bonus_start_popup_confirm_title", "食材取り放題"),
        LocalizedString("vege_bonus_start_popup_confirm_body", "で食材取り放題をしますか？"), "vege_bonus",
        "vege_bonus"};
    // A post may be confirmed late. The player must not pay dia for a game that the post has earned.
    const auto isStillToPay = [this] { return !isAccepted; };
    // An answer without payment changes nothing here: the offer stays open and can still be shared
    // or refused.
    const auto answered = [this](bool isPaid) {
        if (isPaid) startVegeBonus();
    };
    DiaUseConfirmPopup::create(question, isStillToPay, answered)->showOn(contentLayer);
}

void VegeBonusStartPopup::startVegeBonus() {
    // `std::exchange` stores true and returns the old value. If a share success is followed by a
    // payment, the first call finds false and goes on, and the second finds true and stops. A
    // popup that is already closing returns first and leaves the flag as it is.
    if (isClosing() || std::exchange(isAccepted, true)) return;
    // The message may outlast this popup, so its callback is tied to the popup's life. Which
    // button was pressed doesn't matter.
    AlertView::showMessageBox(
        LocalizedString("vege_bonus_start_popup_start_title", "食材取り放題"),
        LocalizedString("vege_bonus_start_popup_start_body", "宣伝ありがとっ！\n取り放題スタートじゃ！"),
        whileAlive(this, [this](int) { moveToField(); }));
}

// The offer must carry a stage, since it is dereferenced here.
void VegeBonusStartPopup::moveToField() {
    VegeBonusManager::setNextVegeTime();
    circleTo(VegeBonusScene::createScene(*game.stage, game.foodIds), 2.0f);
}

}  // namespace dov
