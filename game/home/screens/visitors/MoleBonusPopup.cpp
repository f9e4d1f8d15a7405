#include "game/home/screens/visitors/MoleBonusPopup.h"

#include "game/app/LocalizedString.h"
#include "game/core/FoodManager.h"
#include "game/home/MorningBonusManager.h"
#include "game/ui/FoodPicture.h"

namespace dov {

bool MoleBonusPopup::init(int itemId, int count) {
    const auto tell = [&](const std::string& name, const std::string& picture) {
        const std::string body =
            LocalizedString("mole_bonus_popup_result", "もぐらが持ってきてくれた！\n%s×%dゲット！");
        return PictureMessagePopup::init(
            LocalizedString("mole_bonus_popup_title", "デイリーもぐらチャンス！"), format(body, name, count),
            picture,
            {.sound = "sounds/17_se_bonus.mp3",
             .confetti = true,
             .titleSize = 30,
             .drop = 10,
             .button = kit::blue(422),
             .buttonY = 84});
    };
    if (itemId == MorningBonusManager::ticket)
        return tell(LocalizedString("mole_bonus_popup_ticket", "チケット"),
                    "images/common_alert_withimage_ticket.png");
    if (itemId == MorningBonusManager::dia)
        return tell(LocalizedString("mole_bonus_popup_dia", "ダイヤ"),
                    "images/common_alert_withimage_diamond.png");
    const Foods* const food = FoodManager::getInstance()->getFood(itemId);
    return food && tell(food->getName(), kit::foodFile(itemId));
}

}  // namespace dov
