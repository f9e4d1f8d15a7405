#pragma once

#include <functional>
#include <string>

/// The ways between the scenes, and through all that the game says unasked.
namespace dov::autoplay::ways {

/// One touch that gets past the popup or talk in front. False when there is none.
bool answer();
/// Answers until a scene lies open and no new rank is on its way.
void settle();
/// From anywhere, the title included. Confirms a goal that is reached and sees its celebration through.
void goHome();
/// Goes home and opens a door there, unless the player is in that scene already.
void goTo(const std::string& scene, const std::function<void()>& openDoor);

}  // namespace dov::autoplay::ways
