/*
 * Recounts the orders that can be served whenever an event may have changed the stock or the
 * orders.
 */
#include "game/mission/screens/MissionBadgeSprite.h"

#include "game/mission/Events.h"
#include "game/mission/MissionManager.h"
#include "game/restaurant/Events.h"

namespace dov {

bool MissionBadgeSprite::init() {
    if (!BadgeSprite::init()) return false;
    const auto recount = [this] { setMissionNum(); };
    on(events::cookFood, recount);
    on(events::getCooking, recount);
    on(events::storehouseSell, recount);
    on(events::missionComplete, recount);
    // The events tell only of later changes, so the first number is set here.
    recount();
    return true;
}

void MissionBadgeSprite::setMissionNum() { setNum(MissionManager::getInstance()->getReadyMissionCount()); }

}  // namespace dov
