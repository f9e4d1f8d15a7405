#include "engine/app/Clock.h"

#include <atomic>
#include <chrono>
#include <cmath>
#include <ctime>

namespace dov::deviceClock {
namespace {

constexpr double million = 1'000'000;

// Atomic, so that any thread may read the clock.
std::atomic<bool> held = false;
std::atomic<int64_t> heldMicroseconds = 0;
std::atomic<int64_t> heldUptime = 0;
double rest = 0;  // fraction of a microsecond, carried over to the next `advance`

}  // namespace

int64_t seconds() {
    if (held) return heldMicroseconds / 1'000'000;
    const auto now = std::chrono::system_clock::now().time_since_epoch();
    return std::chrono::duration_cast<std::chrono::seconds>(now).count();
}

int64_t uptime() {
    if (held) return heldUptime;
    timespec now{};
    clock_gettime(CLOCK_BOOTTIME, &now);  // unlike steady_clock, it also runs while the phone sleeps
    return now.tv_sec * 1'000'000 + now.tv_nsec / 1000;
}

void hold(int64_t secondsSince1970) {
    heldUptime = uptime();
    rest = 0;
    heldMicroseconds = secondsSince1970 * 1'000'000;
    held = true;
}

void advance(double seconds) {
    if (!held) return;
    const double wanted = seconds * million + rest;
    const double whole = std::round(wanted);
    rest = wanted - whole;
    heldMicroseconds += static_cast<int64_t>(whole);
    heldUptime += static_cast<int64_t>(whole);
}

void adjust(double seconds) {
    if (held) heldMicroseconds += std::llround(seconds * million);
}

void release() { held = false; }

bool isHeld() { return held; }

}  // namespace dov::deviceClock
