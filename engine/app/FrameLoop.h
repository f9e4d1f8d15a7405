#pragma once

#include <functional>

namespace dov {

class Window;

/// The order of a frame, the same in the window, in scripts and in tests: game time and a held clock move in
/// steps of 1/60 s, then the picture is drawn.
namespace frameLoop {

/// Plays in a window until the player closes it or the game ends. A frame that took long is caught up by a
/// few steps at most, so nothing jumps.
void run(Window& window);
/// One frame of `run`: makes the steps that `elapsed` seconds are worth and returns their number. `pending`
/// carries the rest of the time from frame to frame.
int catchUp(double& pending, double elapsed);

/// Send the game to the background and back. The reasons may overlap, such as an ad and a minimized window:
/// the game stays in the background until the last of them is over.
void enterBackground();
void leaveBackground();

/// One step of game time, without a picture and as soon as it can be made, for scripts and tests. Before it,
/// pending requests get up to a minute of real time to finish.
void step();
/// Registers a further source of pending requests for `step` to wait for, such as the phone's Java side. HTTP
/// requests are always waited for.
void addRequestSource(std::function<bool()> isUnderWay);

/// Frees scenes, managers and everything that was loaded, as at the end of the game.
void clear();

}  // namespace frameLoop
}  // namespace dov
