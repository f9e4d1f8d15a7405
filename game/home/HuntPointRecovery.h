#pragma once

#include <cstdint>

/// How a hunt point comes back: by waiting, or at once by a drink or a video.
namespace dov::huntPointRecovery {

/// For countdowns: the running second counts as over, so that they end with 00:00. It is 0 when no point is
/// to come: with all points, and during the opening tutorial.
int64_t secondsToNext();

// Neither of these moves the time at which the next point comes back by itself. Both return false, with
// nothing changed, when they could not be stored.

/// Also false when the player has no redcow, or all hunt points.
bool drinkRedcow();
/// The player has watched the video; the next one is offered after a pause.
bool rewardVideo();

}  // namespace dov::huntPointRecovery
