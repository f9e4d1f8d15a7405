/*
 * Shows the accepted order on its card and reports a tap on it. init decides once whether there is
 * an order to show, and onTouchEnded relies on that result, so a card without an order ignores
 * taps. The tap only sends an event, which MissionScene turns into a change of page.
 */
#include "game/mission/screens/MissionOrderButton.h"

#include "engine/base/Format.h"
#include "game/mission/Events.h"
#include "game/mission/screens/NeededFoodsRow.h"
#include "game/mission/screens/OrderCard.h"
#include "game/progress/TutorialManager.h"

namespace dov {
namespace {

constexpr Vec2 nameAt{277, 176};
constexpr Vec2 foodsAt{276, 93};
constexpr NeededFoodLook foodLook{.step = 144,
                                  .box = 112,
                                  .pictureScale = 0.8f,
                                  .plateAt = {87, 19},
                                  .countSize = 15,
                                  .tick = "images/restaurant_mission_top_icon_check.png",
                                  .tickAt = {92, 95}};

}  // namespace

bool MissionOrderButton::init(MissionManager::MissionType orderType) {
    type = orderType;
    orderCard::dress(*this, type);
    const MissionBase* const order = MissionManager::getInstance()->getCurrentMission(type);
    const bool firstClientCame =
        TutorialManager::getCurrentTutorialStatus() >= TutorialManager::firstRewardClosed;
    // The main order stays hidden until the tutorial has reached firstRewardClosed, even if the
    // manager already has one. The extra order doesn't depend on the tutorial. An active card has
    // a non-null order, which the lines below rely on.
    isActive = order && (firstClientCame || type == MissionManager::extraMission);
    if (!isActive) {
        orderCard::sayNoOrder(*this);
        return true;
    }
    kit::text(this, format("- %s -", order->getName()), nameAt, {.size = 24, .maxWidth = 500});
    kit::add(this, NeededFoodsRow::create(order->getStuffs(), foodLook), foodsAt);
    return true;
}

void MissionOrderButton::onTouchEnded(const Touch& touch) {
    TouchableSprite::onTouchEnded(touch);
    if (!isTapped || !isActive) return;
    (type == MissionManager::mainMission ? events::mainOrderButtonTapped : events::extraOrderButtonTapped)
        .send();
}

}  // namespace dov
