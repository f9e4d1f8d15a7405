#pragma once

#include <cstdint>
#include <functional>

#include "engine/base/Geometry.h"

namespace dov {

class Node;

/// One finger on the screen, in design points.
struct Touch {
    int id = 0;
    Vec2 position;
    Vec2 previous;
    Vec2 start;
    int64_t microseconds = 0;  // time of this update, as deviceClock::uptime

    /// The finger's position in a node's own space.
    Vec2 in(const Node& node) const;
};

/// A node's touch callbacks. `began` is called for the front-most node first, and decides whether the node
/// wants the touch. If it returns true, the node gets the rest of the touch; with `swallows`, nodes behind it
/// don't.
struct TouchListener {
    std::function<bool(const Touch&)> began;
    std::function<void(const Touch&)> moved;
    std::function<void(const Touch&)> ended;
    std::function<void(const Touch&)> cancelled;
    bool swallows = false;
    /// The node follows drags, as a list does. It also receives touches that a button in it has swallowed,
    /// and takes them over when the finger moves (InputRouter::takeOver). A descendant that has this flag too
    /// keeps the touches that it swallows.
    bool followsDrags = false;
    /// While this returns true, new touches don't reach the node's children.
    std::function<bool()> shieldsChildren;
};

/// The keys that the game handles, with their key codes.
enum class Key { other = 0, back = 6 };

}  // namespace dov
