#pragma once

#include "engine/event/Event.h"

/// What the player's progress announces: ranks, goals and achievements.
namespace dov::events {

/// The last rank is reached: the header changes its gauge.
inline constinit Event<> headerStatusRefreshGage{"NotifHeaderStatusRefreshGage"};
/// The next goal, or how far it is, has changed.
inline constinit Event<> headerStatusRefreshUnlockIcon{"NotifHeaderStatusRefreshUnlockIcon"};
/// The tickets for experience beyond the last rank were paid.
inline constinit Event<> getLevelStopBonus{"NotifGetLevelStopBonus"};
/// An achievement's reward was taken.
inline constinit Event<> achievementGetReward{"NotifAchievementGetReward"};
/// Behind the flash of a goal's celebration, the home is rebuilt.
inline constinit Event<> unlockEffectStartForHomeObjects{"NotifUnlockEffectStartForHomeObjects"};

struct TooltipIcon {
    int tag = 0;
};
/// A finger has come down on an icon of the rank-up popup, and has left it.
inline constinit Event<TooltipIcon> showTooltip{"NotifShowTooltip"};
inline constinit Event<TooltipIcon> hideTooltip{"NotifHideTooltip"};

}  // namespace dov::events
