#pragma once

/// Simulates a phone's app lifecycle, for scripts and tests.
namespace dov::lifecycle {

/// Sends the game to the background and back. Meanwhile the clock advances by that many seconds.
void leaveAndReturn(double seconds);
/// Ends the game and starts it again with the same save. Meanwhile the clock advances by that many seconds.
void startAgain(double seconds = 0);

}  // namespace dov::lifecycle
