#pragma once

#include <cstdint>

namespace dov::deviceClock {

/// The device's clock, on which the game's clocks are based. In scripts and tests it follows game time
/// instead of real time.
int64_t seconds();       // since 1970
int64_t microseconds();  // since 1970

/// Sets the time and stops following the real clock until `release`.
void hold(int64_t secondsSince1970);
void advance(double seconds);
void release();
bool isHeld();

}  // namespace dov::deviceClock
