#include "engine/app/FrameLoop.h"

#include <algorithm>
#include <chrono>
#include <cmath>
#include <thread>
#include <vector>

#include "engine/app/Application.h"
#include "engine/app/Clock.h"
#include "engine/app/Window.h"
#include "engine/base/Guarded.h"
#include "engine/base/Instance.h"
#include "engine/event/InputRouter.h"
#include "engine/graphics/Frames.h"
#include "engine/graphics/Pictures.h"
#include "engine/io/Settings.h"
#include "engine/net/Http.h"
#include "engine/scene/Director.h"
#include "engine/text/Fonts.h"

namespace dov::frameLoop {
namespace {

using SteadyClock = std::chrono::steady_clock;

constexpr int mostSteps = 4;
// In real seconds. When a request takes longer, game time runs on and every timeout expires at once, so this
// limit must exceed the slowest response on a busy machine.
constexpr double longestWait = 60;
constexpr int stepsBetweenFlushes = 60;
constexpr int64_t longestFrame = 10;  // seconds

std::vector<std::function<bool()>> requestSources;
double waited = 0;
int stepsSinceFlush = 0;
int reasonsToBeAway = 0;

double since(SteadyClock::time_point start) {
    return std::chrono::duration<double>(SteadyClock::now() - start).count();
}

bool isAnswerUnderWay() {
    return http::underWay() > 0 ||
           std::any_of(requestSources.begin(), requestSources.end(), [](auto& busy) { return busy(); });
}

void waitForAnswers() {
    const SteadyClock::time_point start = SteadyClock::now();
    while (isAnswerUnderWay() && waited + since(start) < longestWait) {
        std::this_thread::sleep_for(std::chrono::milliseconds(1));
        director().runPosted();
    }
    // A request that never finishes holds up the game once, not at every step.
    waited = isAnswerUnderWay() ? waited + since(start) : 0;
}

void moveOn() {
    deviceClock::advance(Director::stepSeconds);
    director().step();
    // The phone may kill the app at any moment, so changed settings are written every second.
    stepsSinceFlush = (stepsSinceFlush + 1) % stepsBetweenFlushes;
    if (stepsSinceFlush == 0) settings().flush();
}

}  // namespace

void enterBackground() {
    InputRouter::get().cancelTouches();  // a button that is held down must not act behind an ad
    if (reasonsToBeAway++ > 0) return;
    if (Application* const app = Application::current())
        guarded([&] { app->applicationDidEnterBackground(); });
}

void leaveBackground() {
    if (reasonsToBeAway == 0 || --reasonsToBeAway > 0) return;
    if (Application* const app = Application::current())
        guarded([&] { app->applicationWillEnterForeground(); });
}

int catchUp(double& pending, double elapsed) {
    // Rounded, not truncated, so that a display of about 60 Hz gets exactly one step per frame.
    pending = std::min(pending + elapsed, mostSteps * Director::stepSeconds);
    const auto steps = static_cast<int>(std::lround(pending / Director::stepSeconds));
    pending -= steps * Director::stepSeconds;
    for (int i = 0; i < steps; ++i) moveOn();
    return steps;
}

void run(Window& window) {
    bool away = false;
    double pending = 0;
    SteadyClock::time_point last = SteadyClock::now();
    int64_t lastTime = deviceClock::seconds();
    while (window.takeInput() && !director().hasEnded()) {
        const int64_t time = deviceClock::seconds();
        const bool hasJumped = std::abs(time - std::exchange(lastTime, time)) > longestFrame;
        if (away != window.isMinimized()) {
            away = window.isMinimized();
            if (away) {
                enterBackground();
            } else {
                leaveBackground();
            }
        } else if (hasJumped && !away) {
            // The computer slept, or its clock was set. The game treats both as a stay in the background.
            enterBackground();
            leaveBackground();
        }
        const double elapsed = since(last);
        last = SteadyClock::now();
        if (catchUp(pending, elapsed) > 0 && !away) {
            window.draw();
        } else {
            std::this_thread::sleep_for(std::chrono::duration<double>(Director::stepSeconds / 2 - pending));
        }
    }
}

void step() {
    waitForAnswers();
    moveOn();
}

void addRequestSource(std::function<bool()> isUnderWay) { requestSources.push_back(std::move(isUnderWay)); }

void clear() {
    http::forget();
    director().clear();
    instances::clear();
    frames::clear();
    pictures::clear();
    fonts::clear();
    waited = 0;
    stepsSinceFlush = 0;
    reasonsToBeAway = 0;
}

}  // namespace dov::frameLoop
