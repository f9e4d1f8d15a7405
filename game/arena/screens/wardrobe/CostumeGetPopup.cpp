/*
 * Announces a newly won costume with its picture, its name, confetti and a sound. The costume is
 * looked up before anything is built, so an id that gives no costume makes init fail without a
 * half-made popup.
 */
#include "game/arena/screens/wardrobe/CostumeGetPopup.h"

#include "engine/base/Format.h"
#include "game/app/LocalizedString.h"
#include "game/app/SoundManager.h"
#include "game/core/CostumeManager.h"
#include "game/ui/Kit.h"
#include "game/ui/effects/ConfettiLayer.h"

namespace dov {
namespace {

constexpr Size panelSize{540, 514};
constexpr Vec2 titlePlace{270, 473};
constexpr Vec2 picturePlace{270, 337};
constexpr Vec2 textPlace{270, 187};
constexpr Vec2 okPlace{270, 80};

}  // namespace

bool CostumeGetPopup::init(const std::string& title, const std::string& body, int costumeId,
                           bool isForTicket) {
    const Costume* const costume = CostumeManager::getInstance()->getCostume(costumeId);
    if (!costume || !PopupBaseLayer::init()) return false;
    Node* const panel = kit::panel(contentLayer, panelSize);
    kit::title(panel, title, titlePlace);
    const char* const file = costume->getCostumeType() == CostumeManager::chef
                                 ? "images/illust_costume_s_character_%d.png"
                                 : "images/illust_costume_s_dog_%d.png";
    // The number in the file name is getCostumeId(), not the costumeId argument, which
    // CostumeMenuPopup fills from getId(). For a chef's costume whose getCostumeId() is 3 the file
    // is images/illust_costume_s_character_3.png.
    kit::picture(panel, format(file, costume->getCostumeId()), picturePlace);
    const std::string prefix =
        isForTicket ? LocalizedString("costume_get_popup_collabo_reward_prefix", "引き換えチケットで\n") : "";
    // The sentence is put together in a fixed order, prefix, name, body, so translations of the
    // parts must fit that order.
    kit::text(panel, prefix + costume->getName() + body, textPlace, {.maxWidth = 490});
    kit::okButton(panel, okPlace, [this] { closeAlert(); });
    ConfettiLayer::throwOn(*contentLayer, winSize.center(), visibleSize);
    SoundManager::playSE("sounds/16_se_bonus.mp3");
    return true;
}

}  // namespace dov
