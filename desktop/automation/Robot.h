#pragma once

#include <functional>
#include <optional>
#include <string>
#include <vector>

#include "engine/base/Geometry.h"
#include "engine/scene/Director.h"

namespace dov {

/// Plays like a person, for scripts and tests: it looks for texts and pictures on the screen, and sends
/// touches the same way as the window. Before it taps or drags, it waits for a running scene transition to
/// end; only `tapNow` doesn't.
namespace robot {

struct Sight {
    Node* node;        // valid until the next step
    std::string text;  // without line breaks
    Vec2 at;           // a point of the node that is on the screen and not clipped
};
/// The texts on the screen, front-most first. Hidden, transparent and clipped ones are left out, but not
/// those behind another node.
std::vector<Sight> texts();
/// Finds the front-most text that contains `wanted`. A name that ends in ".png" finds a picture of that file,
/// one that ends in ".sam" a character with that animation.
std::optional<Sight> find(const std::string& wanted);
/// The class name, without its namespace, of the running scene's first layer, or of the scene itself if it
/// has no layer. Empty during a transition.
std::string scene();
/// All nodes of a class in the running scene, visible or not, parents before their children.
template <class Class>
std::vector<Class*> all() {
    std::vector<Class*> found;
    director().runningScene()->forEachBelow([&](Node& node) {
        if (auto* const match = dynamic_cast<Class*>(&node)) found.push_back(match);
    });
    return found;
}
inline Vec2 middleOf(const Node& node) { return node.worldPoint(node.size().center()); }

/// `wait` runs the game for that many seconds. `until` ends earlier if the condition holds, and otherwise
/// returns false.
void wait(double seconds);
bool until(const std::function<bool()>& condition, double seconds);

void tap(Vec2 point);
/// Taps what `find` returns. Returns false if it found nothing.
bool tap(const std::string& wanted);
/// A double tap: the second one comes at once, on the same point.
bool tapTwice(const std::string& wanted);
void drag(Vec2 from, Vec2 to, double seconds);
/// Puts down one more finger, which stays on the screen until it is lifted. Taps and drags use finger 0.
void press(int finger, Vec2 point);
void lift(int finger, Vec2 point);
void back();
/// Like impatient players, `tapNow` and `backNow` don't wait for a transition to end.
void tapNow(Vec2 point);
void backNow();
/// Returns false if no text field has the focus.
bool type(const std::string& text);

}  // namespace robot
}  // namespace dov
