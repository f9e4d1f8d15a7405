#pragma once

#include <cstdint>

namespace dov::deviceClock {

/// The device's clock, on which the game's clocks are based. In scripts and tests it follows game time
/// instead of real time.
int64_t seconds();  // since 1970

/// A monotonic time for waits and timeouts, in microseconds since an arbitrary moment. It doesn't change when
/// the player sets the device's clock.
int64_t uptime();

/// Sets the time and stops following the real clock until `release`. From then on, `uptime` only follows
/// `advance`.
void hold(int64_t secondsSince1970);
/// Lets time pass on a held clock.
void advance(double seconds);
/// Moves a held clock forward or back, as the player can in the phone's settings.
void adjust(double seconds);
void release();
bool isHeld();

}  // namespace dov::deviceClock
