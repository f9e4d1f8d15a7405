#pragma once

#include <cstdint>

namespace dov::deviceClock {

/// The device's clock, on which all clocks of the game are based. In scripts and tests it advances only with
/// game time.
int64_t seconds();       // since 1970
int64_t microseconds();  // since 1970

/// Stops following the real clock and sets the time; from then on only `advance` moves it.
void hold(int64_t secondsSince1970);
void advance(double seconds);
void release();
bool isHeld();

}  // namespace dov::deviceClock
