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
#include "engine/graphics/Texture.h"
#include "engine/io/Settings.h"
#include "engine/net/Http.h"
#include "engine/scene/Director.h"
#include "engine/text/Label.h"

namespace dov::frameLoop {
namespace {

using WallClock = std::chrono::steady_clock;

constexpr int mostSteps = 4;
// Real seconds. Once they are over, game time races on and every time limit runs out at once; so they have to
// outlast whatever a busy machine can do to an answer.
constexpr double longestWait = 60;
constexpr int stepsBetweenFlushes = 60;

std::vector<std::function<bool()>> requestSources;
double waited = 0;
int stepsSinceFlush = 0;

double since(WallClock::time_point start) {
    return std::chrono::duration<double>(WallClock::now() - start).count();
}

bool isAnswerUnderWay() {
    return http::underWay() > 0 ||
           std::any_of(requestSources.begin(), requestSources.end(), [](auto& busy) { return busy(); });
}

void waitForAnswers() {
    const WallClock::time_point start = WallClock::now();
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
    // The phone may end the game at any moment. Settings that have not changed are not written.
    stepsSinceFlush = (stepsSinceFlush + 1) % stepsBetweenFlushes;
    if (stepsSinceFlush == 0) settings().flush();
}

}  // namespace

int catchUp(double& pending, double elapsed) {
    // Rounding, not cutting off: a screen of about 60 pictures a second then gets exactly one step for each.
    pending = std::min(pending + elapsed, mostSteps * Director::stepSeconds);
    const auto steps = static_cast<int>(std::lround(pending / Director::stepSeconds));
    pending -= steps * Director::stepSeconds;
    for (int i = 0; i < steps; ++i) moveOn();
    return steps;
}

void run(Window& window) {
    bool away = false;
    double pending = 0;
    WallClock::time_point last = WallClock::now();
    while (window.takeInput() && !director().hasEnded()) {
        if (away != window.isMinimized()) {
            away = window.isMinimized();
            if (Application* app = Application::current()) {
                guarded([&] {
                    away ? app->applicationDidEnterBackground() : app->applicationWillEnterForeground();
                });
            }
        }
        const double elapsed = since(last);
        last = WallClock::now();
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
}

}  // namespace dov::frameLoop
