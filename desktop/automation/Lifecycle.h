#pragma once

/// What a phone does to the game while its player is away, for scripts and tests.
namespace dov::lifecycle {

/// The game goes to the background and comes back after that time.
void leaveAndReturn(double seconds);
/// The game is ended, and after that time started again on the same save.
void startAgain(double seconds = 0);

}  // namespace dov::lifecycle
