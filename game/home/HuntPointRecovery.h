#pragma once

/// The two ways to a hunt point without waiting for it. Neither moves the time at which the next one comes
/// back by itself. Both return false, with nothing changed, when they could not be stored.
namespace dov::huntPointRecovery {

/// Also false when the player has no redcow, or all hunt points.
bool drinkRedcow();
/// The player has watched the video; the next one is offered after a pause.
bool rewardVideo();

}  // namespace dov::huntPointRecovery
