/*
 * Announces what the mole has brought. The item id chooses a name and a picture, and one shared
 * routine builds the panel from them, so tickets, diamonds and foods look alike. Nothing is
 * credited here; the popup only displays the name and count it is given.
 */
#include "game/home/screens/visitors/MoleBonusPopup.h"

#include "engine/base/Format.h"
#include "game/app/LocalizedString.h"
#include "game/app/SoundManager.h"
#include "game/core/FoodManager.h"
#include "game/home/MorningBonusManager.h"
#include "game/ui/FoodPicture.h"
#include "game/ui/Kit.h"
#include "game/ui/effects/ConfettiLayer.h"

namespace dov {

bool MoleBonusPopup::init(int itemId, int count) {
    if (itemId == MorningBonusManager::ticket)
        return tell(LocalizedString("mole_bonus_popup_ticket", "チケット"), count,
                    "images/common_alert_withimage_ticket.png");
    if (itemId == MorningBonusManager::dia)
        return tell(LocalizedString("mole_bonus_popup_dia", "ダイヤ"), count,
                    "images/common_alert_withimage_diamond.png");
    const Foods* const food = FoodManager::getInstance()->getFood(itemId);
    // The null check comes first, so an id without a food returns false before the base layer is
    // set up or the sound is played.
    return food && tell(food->getName(), count, kit::foodFile(itemId));
}

bool MoleBonusPopup::tell(const std::string& name, int count, const std::string& picture) {
    if (!PopupBaseLayer::init()) return false;
    SoundManager::playSE("sounds/17_se_bonus.mp3");
    NineSlice* const panel = kit::panel(contentLayer, {540, 514});
    kit::title(panel, LocalizedString("mole_bonus_popup_title", "デイリーもぐらチャンス！"), {277, 471}, 30);
    kit::picture(panel, "images/common_alert_floor.png", {270, 327});
    kit::picture(panel, picture, {270, 334});
    const std::string body =
        LocalizedString("mole_bonus_popup_result", "もぐらが持ってきてくれた！\n%s×%dゲット！");
    // The name fills `%s` and the count `%d`: ダイヤ with a count of 3 reads "ダイヤ×3ゲット！".
    kit::body(panel, format(body, name, count), {269, 198});
    kit::okButton(panel, {255, 84}, [this] { closeAlert(); }, kit::blue(422));
    ConfettiLayer::throwOn(*contentLayer, visibleCenter);
    return true;
}

}  // namespace dov
