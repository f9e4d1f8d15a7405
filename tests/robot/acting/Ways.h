#pragma once

#include <functional>
#include <string>

/// Moves between the scenes, and past popups and talks that open by themselves.
namespace dov::autoplay::ways {

/// Takes a step to get past the frontmost popup or talk. False if there is none, or during a transition.
bool answer();
/// Answers popups and talks until none is left and no new rank is pending.
void settle();
/// Works from any scene, including the title. Confirms a reached goal and waits for its celebration to end.
void goHome();
/// Goes home and calls `openDoor` to enter a scene, unless this scene already runs.
void goTo(const std::string& scene, const std::function<void()>& openDoor);

}  // namespace dov::autoplay::ways
