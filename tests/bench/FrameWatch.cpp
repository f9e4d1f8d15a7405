/*
 * Plays frames at their real pace and times the main thread's part of each. longestOf takes two
 * readings of ownMilliseconds around the action, the step and the drawing; the wait for the
 * rasteriser and the sleep until the next frame lie outside them.
 */
#include "tests/bench/FrameWatch.h"

#include <algorithm>
#include <chrono>
#include <fstream>
#include <stdexcept>
#include <thread>

#include "engine/app/FrameLoop.h"
#include "engine/scene/Director.h"

namespace dov::bench {
namespace {

using WallClock = std::chrono::steady_clock;

/// A clock that stops while this thread waits for a free processor.
double ownMilliseconds() {
    // Both values are nanoseconds; the first is read only to reach the second. Only the difference
    // between two results has a meaning.
    double running = 0;
    double queued = 0;  // nanoseconds
    if (!(std::ifstream("/proc/thread-self/schedstat") >> running >> queued))
        throw std::runtime_error("/proc/thread-self/schedstat can't be read");
    return std::chrono::duration<double, std::milli>(WallClock::now().time_since_epoch()).count() -
           queued / 1e6;
}

void waitForRasteriser() {
    int width = 0;
    int height = 0;
    GraphicsDevice::get().readPixels(width, height);
}

}  // namespace

double FrameWatch::longestOf(int frames, const std::function<void()>& action) {
    double longest = 0;
    for (int frame = 0; frame < frames; ++frame) {
        const auto next = WallClock::now() + std::chrono::duration<double>(Director::stepSeconds);
        const double start = ownMilliseconds();
        if (frame == 0 && action) action();
        double pending = 0;
        frameLoop::catchUp(pending, Director::stepSeconds);
        director().draw(canvas);
        longest = std::max(longest, ownMilliseconds() - start);
        // Waiting here keeps leftover drawing out of the next frame's time.
        waitForRasteriser();
        std::this_thread::sleep_until(next);
    }
    return longest;
}

}  // namespace dov::bench
