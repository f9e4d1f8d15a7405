/*
 * Draws the card of the spot orders, with an icon for each slot and a tick on those that can be
 * completed. Until the tutorial is finished, the card only says that there is no order, and taps
 * have no effect. The ticks are set when the card is made and don't follow later changes of the
 * stock. A tap sends an event, and MissionScene opens the list.
 */
#include "game/mission/screens/MissionSubOrderButton.h"

#include "game/app/LocalizedString.h"
#include "game/mission/Events.h"
#include "game/mission/screens/OrderCard.h"
#include "game/progress/TutorialManager.h"
#include "game/ui/Kit.h"

namespace dov {
namespace {

constexpr kit::Skin skin{"images/restaurant_mission_top_btn_sub.png", {0, 0, 215, 237}, {107, 83, 2, 2}};
constexpr Size cardSize{530, 240};
constexpr Vec2 titleAt{276, 209};
constexpr Vec2 descriptionAt{265, 138};
constexpr Vec2 slotsAt{265, 71};  // the middle of the row of slots
constexpr float slotStep = 71;
constexpr Vec2 tickAt{38, 49};

}  // namespace

bool MissionSubOrderButton::init() {
    if (!NineSlice::init(skin.file, skin.cut, skin.center, cardSize)) return false;
    kit::text(this, LocalizedString("mission_sub_order_button_title", "サブオーダー"), titleAt, 26);
    if (!TutorialManager::didFinishTutorial()) {
        orderCard::sayNoOrder(*this, "mission_sub_order_button_no_active");
        return true;
    }
    kit::text(this, LocalizedString("mission_sub_order_button_desc", "他にもこんな依頼が来ているわん"),
              descriptionAt, 22);
    addSlots();
    return true;
}

void MissionSubOrderButton::addSlots() {
    const MissionManager& orders = *MissionManager::getInstance();
    const int count = orders.getSpotMissionNum();
    // Half of the row's length is taken off, so the row stays centred for any count. Three slots
    // lie at x = 194, 265 and 336, a single one at 265.
    Vec2 at{slotsAt.x - slotStep * static_cast<float>(count - 1) / 2, slotsAt.y};
    for (int slot = 1; slot <= count; ++slot, at.x += slotStep) {
        Sprite* const icon = kit::picture(this, "images/restaurant_mission_top_icon_order.png", at);
        const MissionBase* const order = orders.getCurrentMission(slot);
        // A slot without an order keeps its icon but gets no tick. The tick is a child of the
        // icon, so tickAt is relative to it.
        if (order && order->isReady())
            kit::picture(icon, "images/restaurant_mission_top_icon_check.png", tickAt);
    }
}

void MissionSubOrderButton::onTouchEnded(const Touch& touch) {
    TouchableScale9Sprite::onTouchEnded(touch);
    // The card reacts to touches during the tutorial as well, so the state is asked again before
    // the event is sent.
    if (isTapped && TutorialManager::didFinishTutorial()) events::subOrderButtonTapped.send();
}

}  // namespace dov
