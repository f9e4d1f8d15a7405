#pragma once

/// Simulates a phone's app lifecycle, for scripts and tests.
namespace dov::lifecycle {

/// Sends the game to the background, and back to the foreground after that time.
void leaveAndReturn(double seconds);
/// Ends the game, and after that time starts it again with the same save.
void startAgain(double seconds = 0);

}  // namespace dov::lifecycle
