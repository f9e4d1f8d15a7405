#pragma once

#include <functional>
#include <optional>
#include <string>
#include <vector>

#include "engine/base/Geometry.h"
#include "engine/scene/Director.h"

namespace dov {

/// Plays as a person would, for scripts and tests: it finds only what can be seen on the screen, and touches
/// go the way that fingers go. Before it touches anything, it lets a running scene transition end.
namespace robot {

struct Sight {
    Node* node;        // valid until the next step
    std::string text;  // without line breaks
    Vec2 at;           // in its visible part
};
/// The texts on the screen, front-most first. Hidden, transparent and clipped ones are not there.
std::vector<Sight> texts();
/// The front-most text that contains the wanted one; a name that ends in ".png" means a picture of that file,
/// one that ends in ".sam" a figure with that animation.
std::optional<Sight> find(const std::string& wanted);
/// The class of the running scene's first layer, without its namespace; empty until it has finished entering.
std::string scene();
/// The nodes of a class in the running scene, seen or not, from behind to the front.
template <class Class>
std::vector<Class*> all() {
    std::vector<Class*> found;
    director().runningScene()->forEachBelow([&](Node& node) {
        if (auto* const match = dynamic_cast<Class*>(&node)) found.push_back(match);
    });
    return found;
}
inline Vec2 middleOf(const Node& node) { return node.worldPoint(node.size().center()); }

/// Lets game time pass. False when the condition did not come true in that time.
void wait(double seconds);
bool until(const std::function<bool()>& condition, double seconds);

void tap(Vec2 point);
/// Taps what `find` returns. False when it is not there.
bool tap(const std::string& wanted);
/// A double tap: the second one comes at once, on the same point.
bool tapTwice(const std::string& wanted);
void drag(Vec2 from, Vec2 to, double seconds);
/// Puts down one more finger, which stays on the screen until it is lifted. The other functions use finger 0.
void press(int finger, Vec2 point);
void lift(int finger, Vec2 point);
void back();
/// As impatient players do: without waiting for a transition to end.
void tapNow(Vec2 point);
void backNow();
/// False when no field takes text.
bool type(const std::string& text);

}  // namespace robot
}  // namespace dov
