/*
 * Keeps the badge's number in step with the finished dishes by counting them afresh when a dish is
 * completed or collected and when the time stamp is refreshed.
 */
#include "game/restaurant/screens/CookingBadgeSprite.h"

#include "game/core/Events.h"
#include "game/restaurant/Events.h"
#include "game/restaurant/StoveManager.h"

namespace dov {

bool CookingBadgeSprite::init(CookingGenre genre) {
    if (!BadgeSprite::init()) return false;
    const auto recount = [this, genre] { setCookingNum(genre); };
    on(events::getCooking, recount);
    on(events::completeCooking, recount);
    on(events::timeStampRefreshed, recount);
    // Shows a number at once, without waiting for an event.
    recount();
    return true;
}

void CookingBadgeSprite::setCookingNum(CookingGenre genre) {
    setNum(StoveManager::getInstance()->getCompleteCookingNum(genre));
}

}  // namespace dov
