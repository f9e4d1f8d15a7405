#pragma once

/// Simulates a phone's app lifecycle, for scripts and tests.
namespace dov::lifecycle {

/// Sends the game to the background and back, and advances the clock by that time.
void leaveAndReturn(double seconds);
/// Ends the game, advances the clock and starts the game again with the same save.
void startAgain(double seconds = 0);

}  // namespace dov::lifecycle
