/*
 * Shows the hunt points from UserData as the badge number, once at init and again after each
 * huntPointIncrease event.
 */
#include "game/home/screens/HuntBadgeSprite.h"

#include "game/core/Events.h"
#include "game/core/UserData.h"

namespace dov {

bool HuntBadgeSprite::init() {
    if (!BadgeSprite::init()) return false;
    on(events::huntPointIncrease, [this] { setHuntPoint(); });
    setHuntPoint();
    return true;
}

void HuntBadgeSprite::setHuntPoint() { setNum(UserData::getInstance()->getHuntPoint()); }

}  // namespace dov
