#pragma once

#include <functional>

#include "engine/base/Geometry.h"

namespace dov {

class Node;

/// Lets icons (coins, dia, experience) fly from the middle of the screen to where they are counted.
struct IconFlight {
    const char* picture;
    const char* sound;  // played when an icon lands
    float seconds;
    float interval;

    /// The icons become children of `sky`; the target is in its coordinates. `landed` receives the icon's
    /// number, from 0.
    void start(Node& sky, int icons, Vec2 target, std::function<void(int)> landed) const;
};

}  // namespace dov
