#pragma once

#include <cstdint>

/// Recovery of hunt points: by waiting, or at once with a redcow or a video.
namespace dov::huntPointRecovery {

/// For countdowns: one second less than the time left, so that they end at 00:00. Returns 0 when no point is
/// due: with full hunt points, and during the opening tutorial.
int64_t secondsToNext();

// Neither of these changes when the next point recovers by itself. If the save fails, both return false and
// change nothing.

/// Also false when the player has no redcow, or all hunt points.
bool drinkRedcow();
/// Adds the point for a watched video and starts the pause before the next offer.
bool rewardVideo();

}  // namespace dov::huntPointRecovery
