/*
 * Shows the trap building and decides whether a tap may lead to the traps. The tap first commits
 * the picked-up items and then checks the storehouse: an overflow brings up a popup, and only
 * otherwise is the home left.
 */
#include "game/home/screens/buildings/HomeTrapSprite.h"

#include "game/app/LocalizedString.h"
#include "game/app/SoundManager.h"
#include "game/home/HomeItemCommiter.h"
#include "game/home/HomePosition.h"
#include "game/home/screens/HomeStorehouseOverflowPopup.h"
#include "game/home/screens/LeaveHome.h"
#include "game/home/screens/buildings/HomeNotifPopupSprite.h"
#include "game/restaurant/StorehouseManager.h"
#include "game/trap/TrapManager.h"
#include "game/ui/Routes.h"

namespace dov {

bool HomeTrapSprite::init(const HomePosition& places) {
    if (!HomeBuilding::init(
            "images/illust_bg_home_trap_%d.png", places.getTrapIllustId(),
            {LocalizedString("home_trap_sprite_trap", "罠ハント"), 20, places.getTrapNamePositionData()}))
        return false;
    // Asked once, at creation; the bubble isn't refreshed while the building stands.
    if (TrapManager::didPassedTrapTerm()) HomeNotifPopupSprite::callForCheck(*this, {53, 131});
    return true;
}

void HomeTrapSprite::enter() {
    HomeItemCommiter::getInstance()->commit();  // what was just picked up may fill the storehouse
    if (StorehouseManager::isOverflow()) {
        // The refusal has a sound of its own, so playTapSound waits until the way is known to be
        // free.
        SoundManager::playSE("sounds/7_se_close.mp3");
        return HomeStorehouseOverflowPopup::show();
    }
    playTapSound();
    leaveHome(routes::traps);
}

}  // namespace dov
