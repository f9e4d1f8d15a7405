#pragma once

#include <cstdint>

/// Recovery of hunt points: by waiting, or at once with a redcow or a video.
namespace dov::huntPointRecovery {

/// For countdowns: one second less than the time left, so that they end at 00:00. Returns 0 when no point is
/// due: with full hunt points, and during the opening tutorial.
int64_t secondsToNext();

// Each of these two functions adds a hunt point at once, without delaying the next one that recovers by
// itself. If the save fails, they return false and change nothing.

/// Uses up a redcow. Returns false when the player has none, or already has all hunt points.
bool drinkRedcow();
/// Adds the point for a watched video and starts the pause before the next offer.
bool rewardVideo();

}  // namespace dov::huntPointRecovery
