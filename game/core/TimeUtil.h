#pragma once

#include <array>
#include <cstdint>
#include <ctime>

#include "engine/app/Clock.h"

namespace dov {

inline constexpr std::array TrapCheckHours = {8, 12, 17, 21};

/// Calculates the next time of a daily hour, such as a trap check, in the device's time zone. The overload
/// that takes an `int` first expects an hour of the day; times are 64-bit.
class TimeUtil {
  public:
    static std::tm localTime(int64_t time);
    /// The next time at which that hour of the day begins; tomorrow's if today's has begun.
    static int64_t calcNextHourTime(int hour, int64_t time = deviceClock::seconds());
    /// The first check hour after a time.
    static int64_t calcNextHourTime(int64_t time) { return calcTrapTime(1, time); }
    /// The `number`th check hour after a time; the time itself for 0.
    static int64_t calcTrapTime(int number, int64_t time);
    static int64_t calcNotificationTime(int number, int64_t time) { return calcTrapTime(number, time); }
    /// The number of check hours between two times, excluding both.
    static int calcPastTryCount(int64_t from, int64_t to);
};

}  // namespace dov
