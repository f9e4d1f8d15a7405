#pragma once

/// The reward for sharing a screenshot: a hunt point, once in 24 hours.
namespace dov::shareBonus {

/// Whether the reward is available. It isn't with full hunt points, or during the opening tutorial.
bool isOpen();
/// Gives the hunt point and starts the 24 hours. False if it was given less than 24 hours ago, or if it could
/// not be stored.
bool pay();

}  // namespace dov::shareBonus
