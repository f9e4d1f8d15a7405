/*
 * Offers an order for acceptance. init builds either a card without an order or one with a button,
 * and the button's receiveOrder has UserData record the acceptance before the scene fades to the
 * client's talk. Main and extra orders take the same path, and the stored type selects the calls
 * and texts.
 */
#include "game/mission/screens/MissionReceiveOrderButton.h"

#include "game/app/LocalizedString.h"
#include "game/core/UserData.h"
#include "game/event/WorldModeManager.h"
#include "game/mission/screens/OrderCard.h"
#include "game/ui/Kit.h"
#include "game/ui/Routes.h"
#include "game/ui/SceneChange.h"

namespace dov {
namespace {

constexpr Vec2 titleAt{276, 175};
constexpr float buttonY = 80;
// The button can be tapped again, in case the save could not be written.
constexpr kit::ButtonLook buttonLook =
    kit::green(424, 30).withFile("images/common_btn_green.png").repeating();

}  // namespace

bool MissionReceiveOrderButton::init(MissionManager::MissionType orderType) {
    type = orderType;
    orderCard::dress(*this, type);
    const bool isMain = type == MissionManager::mainMission;
    // A suspended main event hides only the main order; an extra order is still offered.
    if (!MissionManager::getInstance()->getCurrentMission(type) ||
        (isMain && WorldModeManager::suspendMainEvent())) {
        orderCard::sayNoOrder(*this);
        return true;
    }
    kit::text(this, LocalizedString("mission_main_receive_order_button_title", "新しい依頼人がきてるわん"),
              titleAt, 24);
    const char* const key =
        isMain ? "mission_main_receive_order_button_receive" : "mission_extra_receive_order_button_receive";
    kit::button(this, buttonLook, LocalizedString(key, "オーダーを受注する"), {size().width / 2, buttonY},
                [this] { receiveOrder(); });
    routes::preloadTalk();
    return true;
}

void MissionReceiveOrderButton::receiveOrder() {
    UserData& player = *UserData::getInstance();
    const bool isExtra = type == MissionManager::extraMission;
    // The need is checked first. If the order is accepted already, && skips the second call, so a
    // repeated tap neither accepts it again nor starts another fade.
    const bool received =
        isExtra ? player.needReceiveOrderForExtraMission() && player.receivedOrderForExtraMission()
                : player.needReceiveOrderForMainMission() && player.receivedOrderForMainMission();
    if (!received) return;
    // The button exists only if init found an order, so the result isn't tested for null.
    const int id = MissionManager::getInstance()->getCurrentMission(type)->getId();
    fadeTo(routes::missionStory(id, isExtra), 0.2f);
}

}  // namespace dov
