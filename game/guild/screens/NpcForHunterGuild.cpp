/*
 * Loads the animated character and leaves the home for the guild story when he is tapped while
 * taps are allowed.
 */
#include "game/guild/screens/NpcForHunterGuild.h"

#include "game/home/screens/LeaveHome.h"
#include "game/ui/Routes.h"

namespace dov {

bool NpcForHunterGuild::init() {
    return SACBase::init("animation/sac/character_main_6.sam", "json/swf/character_6.json");
}

void NpcForHunterGuild::startEvent() { leaveHome(routes::guildStory, 0.2f); }

void NpcForHunterGuild::onTouchEnded(const Touch&) {
    if (isTapped && canTap) startEvent();
}

}  // namespace dov
