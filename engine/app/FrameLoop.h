#pragma once

#include <functional>

namespace dov {

class Window;

/// Runs the game in steps of 1/60 s, in the same way for the window, scripts and tests. A device clock that
/// is held (see Clock.h) advances with each step.
namespace frameLoop {

/// Runs the game in a window until the player closes it or the game ends. After a slow frame, only a few of
/// the missed steps are run, so nothing jumps.
void run(Window& window);
/// Runs the steps that are due after another `elapsed` seconds and returns their number. `pending` carries
/// the remaining time over to the next frame.
int catchUp(double& pending, double elapsed);

/// Send the game to the background and back. The reasons may overlap, such as an ad and a minimized window:
/// the game stays in the background until the last of them is over.
void enterBackground();
void leaveBackground();

/// Runs one step of game time without drawing, for scripts and tests. Before the step, pending requests get
/// up to a minute of real time to finish.
void step();
/// Registers a further source of pending requests for `step` to wait for, such as the phone's Java side. HTTP
/// requests are always waited for.
void addRequestSource(std::function<bool()> isUnderWay);

/// Frees scenes, managers, pictures and fonts, as on exit.
void clear();

}  // namespace frameLoop
}  // namespace dov
