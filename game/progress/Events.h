#pragma once

#include "engine/event/Event.h"

/// Events of the player's progress: ranks, goals and achievements.
namespace dov::events {

/// The last rank is reached: the header replaces its gauge.
inline constinit Event<> headerStatusRefreshGage{"NotifHeaderStatusRefreshGage"};
/// The home header's goal icon has to be updated: the last rank is reached, or a ticket bonus is due or was
/// taken.
inline constinit Event<> headerStatusRefreshUnlockIcon{"NotifHeaderStatusRefreshUnlockIcon"};
/// The player got tickets in return for experience.
inline constinit Event<> getLevelStopBonus{"NotifGetLevelStopBonus"};
/// An achievement's reward was taken.
inline constinit Event<> achievementGetReward{"NotifAchievementGetReward"};
/// Sent after the white flash for a new restaurant goal, so that the home shows what has changed.
inline constinit Event<> unlockEffectStartForHomeObjects{"NotifUnlockEffectStartForHomeObjects"};

struct TooltipIcon {
    int tag = 0;
};
/// Sent when a finger touches an icon of the rank-up popup, and when it is lifted.
inline constinit Event<TooltipIcon> showTooltip{"NotifShowTooltip"};
inline constinit Event<TooltipIcon> hideTooltip{"NotifHideTooltip"};

}  // namespace dov::events
