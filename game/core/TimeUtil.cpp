/*
 * Finds daily hours in local time by changing calendar fields and converting them back to seconds.
 */
#include "game/core/TimeUtil.h"

#include <algorithm>
#include <ctime>

namespace dov {
namespace {

int64_t hourOn(std::tm day, int daysLater, int hour) {
    // The day may exceed the month's length; mktime turns January 32 into February 1.
    day.tm_mday += daysLater;
    day.tm_hour = hour;
    day.tm_min = 0;
    day.tm_sec = 0;
    day.tm_isdst = -1;  // daylight saving time may start or end in between
    return std::mktime(&day);
}

}  // namespace

std::tm TimeUtil::localTime(int64_t time) {
    const std::time_t seconds = time;
    std::tm day{};
    localtime_r(&seconds, &day);
    return day;
}

int64_t TimeUtil::calcNextHourTime(int hour, int64_t time) {
    const std::tm day = localTime(time);
    return hourOn(day, day.tm_hour < hour ? 0 : 1, hour);
}

int64_t TimeUtil::calcTrapTime(int number, int64_t time) {
    if (number <= 0) return time;
    constexpr int hoursADay = TrapCheckHours.size();
    const std::tm day = localTime(time);
    // Finds the first check hour after the current hour, so 8:30 leads to 12. At 13:00 with
    // `number` 3, the index is 2 + 3 - 1 = 4, which means one day later at 8.
    const auto first = std::upper_bound(TrapCheckHours.begin(), TrapCheckHours.end(), day.tm_hour);
    const int index = static_cast<int>(first - TrapCheckHours.begin()) + number - 1;
    return hourOn(day, index / hoursADay, TrapCheckHours[index % hoursADay]);
}

// Steps through the check hours until one reaches `to`; 0 if `to` isn't after `from`.
int TimeUtil::calcPastTryCount(int64_t from, int64_t to) {
    int count = 0;
    while (calcTrapTime(count + 1, from) < to) ++count;
    return count;
}

}  // namespace dov
