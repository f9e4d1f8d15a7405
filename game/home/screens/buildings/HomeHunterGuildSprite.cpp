/*
 * Shows the guild house and keeps its bubble in step with whether HunterGuildManager has a bonus
 * to give. init draws the building and subscribes to two events, each of which makes
 * refreshBonusNotif rebuild the bubble from scratch. A tap opens the guild's popup without leaving
 * the home.
 */
#include "game/home/screens/buildings/HomeHunterGuildSprite.h"

#include "game/app/LocalizedString.h"
#include "game/guild/Events.h"
#include "game/guild/HunterGuildManager.h"
#include "game/guild/screens/HunterGuildTopPopup.h"
#include "game/home/Events.h"
#include "game/home/HomePosition.h"
#include "game/home/screens/buildings/HomeNotifPopupSprite.h"

namespace dov {

bool HomeHunterGuildSprite::init(const HomePosition& places) {
    if (!HomeBuilding::init("images/illust_bg_home_hunterguild_%d.png", places.getHunterGuildIllustId(),
                            {LocalizedString("home_hunter_guild_sprite_title", "組合"), 20,
                             places.getHunterGuildNamePositionData()}))
        return false;
    on(events::showCardboard, [this] { refreshBonusNotif(); });
    on(events::didRefreshFriendList, [this] { refreshBonusNotif(); });
    // Sets the first state, since the events report only what happens later.
    refreshBonusNotif();
    return true;
}

void HomeHunterGuildSprite::refreshBonusNotif() {
    // Taking the old bubble away first keeps repeated events from stacking bubbles.
    if (notifPopup) notifPopup->removeFromParent();
    const bool areGiftsWaiting = HunterGuildManager::getInstance()->canGetBonus();
    notifPopup = areGiftsWaiting ? HomeNotifPopupSprite::callForCheck(*this, {45, 120}) : nullptr;
}

void HomeHunterGuildSprite::enter() {
    playTapSound();
    HunterGuildTopPopup::create()->show();
}

}  // namespace dov
