/*
 * Sends the running game through a pause or a restart within one process, moving the device clock
 * while the game is away.
 */
#include "desktop/automation/Lifecycle.h"

#include "engine/app/Application.h"
#include "engine/app/Clock.h"
#include "engine/app/FrameLoop.h"
#include "engine/io/Settings.h"

namespace dov::lifecycle {

void leaveAndReturn(double seconds) {
    frameLoop::enterBackground();
    frameLoop::step();
    deviceClock::advance(seconds);
    frameLoop::leaveBackground();
    frameLoop::step();
}

void startAgain(double seconds) {
    Application* const app = Application::current();
    // Without a current application there is nothing to end, and the clock stays unchanged.
    if (!app) return;
    app->applicationDidEnterBackground();
    frameLoop::clear();
    deviceClock::advance(seconds);
    settings().load();  // drops settings that were not written to the file
    app->applicationDidFinishLaunching();
}

}  // namespace dov::lifecycle
