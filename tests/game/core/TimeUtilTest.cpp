/*
 * Checks the calculation of trap check hours and daily hours in local time. The helpers turn text
 * into seconds and back through the same time zone, so the tables can be written as plain dates
 * whatever the zone of the machine.
 */
#include "game/core/TimeUtil.h"

#include <gtest/gtest.h>

#include <ctime>
#include <string>

namespace dov {
namespace {

int64_t at(const std::string& text) {
    std::tm fields{};
    strptime(text.c_str(), "%Y-%m-%d %H:%M:%S", &fields);
    // A negative value lets mktime find out whether summer time applies; the zero set above would
    // claim that it does not.
    fields.tm_isdst = -1;
    return std::mktime(&fields);
}

std::string shown(int64_t time) {
    const std::time_t seconds = time;
    char text[32];
    std::strftime(text, sizeof text, "%Y-%m-%d %H:%M:%S", std::localtime(&seconds));
    return text;
}

TEST(TimeUtil, FindsTheCheckHoursAfterATime) {
    // The check hours are 8, 12, 17 and 21, and the result is the given number of them strictly
    // after the start. Five after 10:00 are 12, 17, 21, 8 and then 12 on the next day. Number 0
    // returns the start itself.
    const std::tuple<const char*, int, const char*> cases[] = {
        {"2026-03-04 07:59:59", 1, "2026-03-04 08:00:00"}, {"2026-03-04 08:00:00", 1, "2026-03-04 12:00:00"},
        {"2026-03-04 12:59:00", 1, "2026-03-04 17:00:00"}, {"2026-03-04 20:59:59", 1, "2026-03-04 21:00:00"},
        {"2026-03-04 21:00:00", 1, "2026-03-05 08:00:00"}, {"2026-12-31 22:00:00", 1, "2027-01-01 08:00:00"},
        {"2026-03-04 10:00:00", 2, "2026-03-04 17:00:00"}, {"2026-03-04 10:00:00", 5, "2026-03-05 12:00:00"},
        {"2028-02-28 22:00:00", 5, "2028-03-01 08:00:00"}, {"2026-12-30 22:00:00", 9, "2027-01-02 08:00:00"},
        {"2026-03-04 10:20:30", 0, "2026-03-04 10:20:30"}, {"2041-03-04 10:00:00", 1, "2041-03-04 12:00:00"},
    };
    for (const auto& [from, number, expected] : cases)
        EXPECT_EQ(shown(TimeUtil::calcTrapTime(number, at(from))), expected) << from << ", " << number;
    EXPECT_EQ(shown(TimeUtil::calcNextHourTime(at("2026-03-04 12:30:00"))), "2026-03-04 17:00:00");
}

TEST(TimeUtil, FindsTheNextTimeAnHourStrikes) {
    EXPECT_EQ(shown(TimeUtil::calcNextHourTime(5, at("2026-03-04 04:59:59"))), "2026-03-04 05:00:00");
    // The hour itself no longer counts, so exactly 05:00:00 leads to the next day.
    EXPECT_EQ(shown(TimeUtil::calcNextHourTime(5, at("2026-03-04 05:00:00"))), "2026-03-05 05:00:00");
    EXPECT_EQ(shown(TimeUtil::calcNextHourTime(0, at("2026-12-31 00:30:00"))), "2027-01-01 00:00:00");
}

TEST(TimeUtil, CountsTheCheckHoursBetween) {
    // A check hour counts once it has passed: 08:00:00 gives 0 and one second later gives 1. A
    // full day holds 4, and a reversed span gives 0.
    const std::tuple<const char*, const char*, int> cases[] = {
        {"2026-03-04 07:00:00", "2026-03-04 08:00:00", 0},
        {"2026-03-04 07:00:00", "2026-03-04 08:00:01", 1},
        {"2026-03-04 07:00:00", "2026-03-05 07:00:00", 4},
        {"2026-03-04 07:00:00", "2026-03-03 07:00:00", 0},
    };
    for (const auto& [from, to, count] : cases)
        EXPECT_EQ(TimeUtil::calcPastTryCount(at(from), at(to)), count) << from << " to " << to;
}

}  // namespace
}  // namespace dov
