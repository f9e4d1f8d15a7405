#pragma once

#include <functional>
#include <vector>

#include "engine/base/Geometry.h"
#include "engine/base/Ref.h"

namespace dov {

class Node;
class Act;

/// Changes a node over time. Subclasses implement `update`, which applies the state at t, from 0 to 1 (an
/// easing may overshoot). `stop` runs when the action ends or is interrupted.
class Action : public Ref {
  public:
    static constexpr double endless = 1e300;

    explicit Action(double length) : seconds(length) {}
    double duration() const { return seconds; }

    virtual void start(Node& node) { target = &node; }
    virtual void update(float t) = 0;
    virtual void stop() { target = nullptr; }
    virtual ref<Action> clone() const = 0;
    /// The action played backwards; null if it can't be reversed. `sequence` and `together` leave out such
    /// parts.
    virtual ref<Action> reversed() const { return nullptr; }

    /// Applies the state `time` seconds after the start. In composite actions, `update` only calls this
    /// function.
    virtual void at(double time);

    bool isRunning() const { return target != nullptr; }
    /// True for a step that stops all actions of its node by design, as `removeSelf` does. A sequence then
    /// still runs the next step, if that is instant.
    virtual bool outlivesStop() const { return false; }

  protected:
    Node* target = nullptr;
    double seconds;
};

/// Maps an action's elapsed time (0 to 1) to its progress (0 to 1); some curves overshoot.
using Easing = std::function<float(float)>;
namespace ease {
Easing in(float rate);
Easing inOut(float rate);
float quadInOut(float t);
float cubicOut(float t);
float quintOut(float t);
float sineIn(float t);
float sineOut(float t);
float sineInOut(float t);
float expoOut(float t);
float expoInOut(float t);
float backIn(float t);
float backOut(float t);
float backInOut(float t);
float bounceOut(float t);
Easing elasticOut(float period = 0.3f);
Easing elasticInOut(float period = 0.3f);
}  // namespace ease

/// The description of an action, which any number of nodes can run: `node->run(sequence(moveBy(0.3f, {0,
/// 10}).ease(ease::backOut), removeSelf()))`.
class Act {
  public:
    Act(ref<Action> made) : action(std::move(made)) {}  // NOLINT: converts implicitly
    template <class T, class = std::enable_if_t<std::is_base_of_v<Action, T>>>
    Act(const ref<T>& made) : action(made) {}  // NOLINT

    Act ease(Easing easing) const;
    Act repeat(int times) const;
    Act forever() const;
    Act reversed() const;
    const ref<Action>& get() const { return action; }

  private:
    ref<Action> action;
};

// Two moves on the same node add up, even those to a fixed position, such as `moveTo`.
Act moveBy(float seconds, Vec2 distance);
Act moveTo(float seconds, Vec2 position);
Act jumpBy(float seconds, Vec2 distance, float height, int jumps);
Act jumpTo(float seconds, Vec2 position, float height, int jumps);
Act bezierTo(float seconds, Vec2 control1, Vec2 control2, Vec2 end);
Act scaleTo(float seconds, float scale);
Act scaleTo(float seconds, float scaleX, float scaleY);
Act scaleBy(float seconds, float factor);
Act rotateTo(float seconds, float degrees);
Act rotateBy(float seconds, float degrees);
Act fadeTo(float seconds, int opacity);
Act fadeIn(float seconds);
Act fadeOut(float seconds);
/// Calls a function on every frame with a number that runs from `from` to `to`.
Act tween(float seconds, float from, float to, std::function<void(float)> show);

Act delay(float seconds);
Act call(std::function<void()> function);
Act placeAt(Vec2 position);
Act appear();
Act vanish();
Act removeSelf();

Act sequence(std::vector<Act> steps);
Act together(std::vector<Act> parts);
template <class... Acts>
Act sequence(Act first, Acts... rest) {
    return sequence(std::vector<Act>{std::move(first), std::move(rest)...});
}
template <class... Acts>
Act together(Act first, Acts... rest) {
    return together(std::vector<Act>{std::move(first), std::move(rest)...});
}

}  // namespace dov
