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

/// How the robot reads and touches any screen. The functions that wait or touch throw `Stuck` if it doesn't
/// respond as expected.
namespace dov::autoplay::screen {

/// An error that also names the running scene and the texts on it.
struct Stuck : std::runtime_error {
    explicit Stuck(const std::string& why);
};

using robot::all;
using robot::middleOf;

/// The frontmost node of this class. Null when there is none.
template <class Class>
Class* frontmost() {
    const std::vector<Class*> found = all<Class>();
    return found.empty() ? nullptr : found.back();
}
/// The part of a node that shows this text, or the picture of this file. Null when there is none.
Node* partOf(Node* node, const std::string& shown);
bool sees(const std::string& shown);

void await(const std::string& what, const std::function<bool()>& condition, double seconds = 15);
/// Waits until a text or picture is shown, lets its popup finish opening, then taps it.
void press(const std::string& shown);
void tapMiddle(const Node* node);
/// Scrolls the frontmost list, or turns its pages, until the node that `find` returns can be tapped, and taps
/// it.
void pick(const std::string& what, const std::function<Node*()>& find);
/// Turns to a page of the frontmost pager, counted from 0.
void turnTo(int page);

}  // namespace dov::autoplay::screen
