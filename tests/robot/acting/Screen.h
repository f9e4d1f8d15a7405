#pragma once

#include <functional>
#include <optional>
#include <stdexcept>
#include <string>
#include <vector>

#include "desktop/automation/Robot.h"
#include "engine/scene/Director.h"
#include "engine/scene/Scene.h"

namespace dov {
class ScrollViewEx;
}

/// The robot's eyes and finger on any screen. Whatever doesn't come about throws `Stuck`.
namespace dov::autoplay::screen {

/// Its message goes on with the scene and the texts that it shows.
struct Stuck : std::runtime_error {
    explicit Stuck(const std::string& why);
};

using robot::all;
using robot::middleOf;

/// Null when there is none.
template <class Class>
Class* frontmost() {
    const std::vector<Class*> found = all<Class>();
    return found.empty() ? nullptr : found.back();
}
/// The part of a node that shows this text, or the picture of this file. Null when there is none.
Node* partOf(Node* node, const std::string& shown);
bool sees(const std::string& shown);

void await(const std::string& what, const std::function<bool()>& condition, double seconds = 15);
/// Waits for a text or picture to be there and to stand still, and taps it.
void press(const std::string& shown);
void tapMiddle(const Node* node);
/// Leafs or scrolls through the frontmost list until a finger can reach what `find` returns, and taps that.
void pick(const std::string& what, const std::function<Node*()>& find);
/// Turns the frontmost pages with their arrows. Counted from 0.
void turnTo(int page);

}  // namespace dov::autoplay::screen
