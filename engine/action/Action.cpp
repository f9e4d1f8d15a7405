/*
 * Builds actions as trees: leaves made of closures change the node, while composites pass the
 * elapsed seconds down to their children. `start` has to come first, because it sets the target
 * and lets a leaf read the node's state; `at` then applies a moment in time, and `stop` clears the
 * target. That target doubles as the running flag. A child may remove the node or stop its actions
 * in mid-frame, so `Sequence`, `Together` and `Repeat` look at their target again after running a
 * child.
 */
#include "engine/action/Action.h"

#include <cmath>

#include "engine/base/Guarded.h"
#include "engine/scene/Node.h"

namespace dov {

// An action without length goes straight to its end state, t = 1, which also avoids dividing by
// zero. The time isn't clamped: 2.2 s of a 2 s action gives t = 1.1, which is how an overshooting
// easing reaches the leaves.
void Action::at(double time) { update(seconds > 0 ? static_cast<float>(time / seconds) : 1.f); }

namespace {

// Slack in seconds for comparing sums of durations, so that a step isn't held back a frame by a
// rounding error.
constexpr double roundingError = 1e-7;

/// An action made of closures. `Plan` reads the node's state when the action starts and returns the function
/// that shows the state at t; `Back` makes the reversed action.
class Tween final : public Action {
  public:
    using Show = std::function<void(float)>;
    using Plan = std::function<Show(Node&)>;
    using Back = std::function<Act()>;

    Tween(float length, Plan begin, Back opposite)
        : Action(length), plan(std::move(begin)), back(std::move(opposite)) {}
    // The plan runs here and not in the constructor, so a `moveTo` that is second in a sequence
    // measures from where the first step left the node. Until then `show` is empty and `update`
    // must not be called.
    void start(Node& node) override {
        Action::start(node);
        show = plan(node);
    }
    void update(float t) override { show(t); }
    // Copies the plan but not `show`, which is bound to one node and its starting state.
    ref<Action> clone() const override { return new Tween(static_cast<float>(seconds), plan, back); }
    ref<Action> reversed() const override { return back ? back().get() : nullptr; }

  private:
    Plan plan;
    Back back;
    Show show;
};

Act tween(float seconds, Tween::Plan plan, Tween::Back back = {}) {
    return ref<Action>(new Tween(seconds, std::move(plan), std::move(back)));
}

/// Moves the node along a path from its current position. Other moves of the node at the same time add up.
Act travel(float seconds, std::function<std::function<Vec2(float)>(Vec2 from)> path, Tween::Back back = {}) {
    const auto plan = [path = std::move(path)](Node& node) {
        return [&node, way = path(node.position()), begin = node.position(),
                last = node.position()](float t) mutable {
            // Whatever moved the node since the last frame is added to the starting point. If this
            // action left the node at x = 5 and another move took it to 7, `begin` shifts by 2 and
            // the path goes on from there.
            begin += node.position() - last;
            last = begin + way(t);
            node.setPosition(last);
        };
    };
    return tween(seconds, plan, std::move(back));
}

// Each jump is a parabola that peaks at `height` halfway. With two jumps, t = 0.25 gives a phase
// of 0.5, and 4 * 0.5 * 0.5 = 1 times the height.
std::function<Vec2(float)> jumps(Vec2 distance, float height, int count) {
    return [=](float t) {
        const float phase = t * static_cast<float>(count);
        // From t = 1 on there is no arc, so an overshooting easing doesn't begin another jump.
        const float part = t >= 1 ? 0 : phase - std::floor(phase);
        return Vec2{distance.x * t, distance.y * t + height * 4 * part * (1 - part)};
    };
}

/// An instant action: it takes effect once each time it is started.
class Instant final : public Action {
  public:
    Instant(std::function<void(Node&)> todo, bool survivesStop)
        : Action(0), work(std::move(todo)), last(survivesStop) {}
    void start(Node& node) override {
        Action::start(node);
        done = false;
    }
    void update(float) override {
        if (done) return;
        // Set before the work runs, so that the work can't be repeated if it leads back to this
        // `update`.
        done = true;
        guarded([this] { work(*target); });
    }
    ref<Action> clone() const override { return new Instant(work, last); }
    // There is no opposite to derive from a closure, so the same work runs again: a reversed
    // `vanish` still hides the node.
    ref<Action> reversed() const override { return clone(); }
    bool outlivesStop() const override { return last; }

  private:
    std::function<void(Node&)> work;
    bool last;
    bool done = false;
};

Act moment(std::function<void(Node&)> work, bool survivesStop = false) {
    return ref<Action>(new Instant(std::move(work), survivesStop));
}

// Runs its steps one after the other. `begun` is the time at which the current step started, and
// one call of `at` can finish several steps. With steps of 0.1 s and 0.2 s, a call at 0.15 s shows
// the first at 0.1, then starts the second and shows it at 0.05.
class Sequence final : public Action {
  public:
    explicit Sequence(std::vector<ref<Action>> all) : Action(0), steps(std::move(all)) {
        for (const auto& step : steps) seconds += step->duration();
    }
    void start(Node& node) override {
        Action::start(node);
        current = 0;
        begun = 0;
        if (!steps.empty()) steps[0]->start(node);
    }
    void update(float t) override { at(t * seconds); }
    void at(double time) override {
        // Keeps the node alive while a step removes it; the next step may still need it after
        // `target` is cleared.
        const ref<Node> node = target;
        while (current < steps.size()) {
            const ref<Action> step = steps[current];
            const double length = step->duration();
            const double own = time - begun;
            const bool isLast = current + 1 == steps.size();
            // A last step with a length isn't finished here but keeps getting the time, even
            // beyond its length. An easing around the sequence can so carry it past its end and
            // back. `stop` ends it later.
            if (own + roundingError < length || (isLast && length > 0)) {
                step->at(own);
                return;
            }
            // Shows the exact end state, even if the frame came later, before the next step reads
            // the node.
            step->at(length);
            if (!target && !step->outlivesStop()) return;  // the step has stopped all actions of its node
            if (target) step->stop();
            if (isLast) {
                // Moves past the end, which tells `outlivesStop` that the last, instant step has
                // run.
                ++current;
                return;
            }
            begun += length;
            const ref<Action> next = steps[++current];
            // Without a target, the sequence is no longer running on the node, so only an instant
            // step can still take effect.
            if (!target && next->duration() > 0) return;
            next->start(*node);
        }
    }
    void stop() override {
        // Earlier steps were stopped on the way and later ones haven't started, so only the
        // current one can be running.
        if (current < steps.size() && steps[current]->isRunning()) steps[current]->stop();
        Action::stop();
    }
    ref<Action> clone() const override {
        std::vector<ref<Action>> copies;
        copies.reserve(steps.size());
        // Target and progress live in the step objects, so a copy that shared them would interfere
        // with the original.
        for (const auto& step : steps) copies.push_back(step->clone());
        return new Sequence(std::move(copies));
    }
    /// True if the sequence ran to its end and its last step stops all actions by design, as `removeSelf`
    /// does.
    bool outlivesStop() const override {
        return current == steps.size() && current > 0 && steps.back()->outlivesStop();
    }
    ref<Action> reversed() const override {
        std::vector<ref<Action>> back;
        // Goes from back to front, because the last step has to be undone first.
        for (auto step = steps.rbegin(); step != steps.rend(); ++step) {
            if (ref<Action> opposite = (*step)->reversed()) back.push_back(std::move(opposite));
        }
        return new Sequence(std::move(back));
    }

  private:
    std::vector<ref<Action>> steps;
    size_t current = 0;
    double begun = 0;
};

// Starts all parts at once and lasts as long as the longest. With parts of 0.2 s and 0.5 s, a call
// at 0.3 s shows the first at 0.2 and stops it, while the second goes on.
class Together final : public Action {
  public:
    explicit Together(std::vector<ref<Action>> all) : Action(0), parts(std::move(all)) {
        for (const auto& part : parts) seconds = std::max(seconds, part->duration());
    }
    void start(Node& node) override {
        Action::start(node);
        for (const auto& part : parts) part->start(node);
    }
    void update(float t) override { at(t * seconds); }
    void at(double time) override {
        const ref<Node> node = target;
        for (const auto& part : parts) {
            if (!part->isRunning()) continue;
            // Only parts shorter than the whole end here. The longest ones keep getting the time,
            // so an overshoot reaches them, and `stop` ends them.
            const bool isOver = part->duration() < seconds && time + roundingError >= part->duration();
            part->at(isOver ? part->duration() : time);
            if (isOver && part->isRunning()) part->stop();
            // A part has stopped the actions of the node, so the remaining parts must not touch
            // it.
            if (!target) return;
        }
    }
    void stop() override {
        for (const auto& part : parts) {
            if (part->isRunning()) part->stop();
        }
        Action::stop();
    }
    ref<Action> clone() const override {
        std::vector<ref<Action>> copies;
        copies.reserve(parts.size());
        for (const auto& part : parts) copies.push_back(part->clone());
        return new Together(std::move(copies));
    }
    ref<Action> reversed() const override {
        std::vector<ref<Action>> back;
        for (const auto& part : parts) {
            if (ref<Action> opposite = part->reversed()) back.push_back(std::move(opposite));
        }
        return new Together(std::move(back));
    }

  private:
    std::vector<ref<Action>> parts;
};

class Repeat final : public Action {
  public:
    // A negative count means endless, and 0 runs nothing. The base class is initialized first, so
    // the duration is read before `action` is moved away.
    Repeat(ref<Action> action, int count)
        : Action(count < 0 ? endless : action->duration() * count), inner(std::move(action)), times(count) {}
    void start(Node& node) override {
        Action::start(node);
        begun = 0;
        left = times;
        inner->start(node);
    }
    void update(float t) override { at(t * seconds); }
    void at(double time) override {
        const ref<Node> node = target;
        const double length = inner->duration();
        // A long frame can finish several rounds: with a length of 0.5 s, a call at 1.2 s
        // completes two and shows the third at 0.2. Each round is started anew, so a `moveBy` goes
        // on from where the last one ended.
        while (left != 0 && time - begun + roundingError >= length) {
            inner->at(length);
            if (!target) return;
            inner->stop();
            begun += length;
            // The last round is already stopped here, so time beyond the end has no effect.
            if (left > 0 && --left == 0) return;
            inner->start(*node);
            if (length <= 0 && left < 0) return;  // an endless repeat of instant actions runs once per frame
        }
        if (left != 0) inner->at(time - begun);
    }
    void stop() override {
        if (inner->isRunning()) inner->stop();
        Action::stop();
    }
    ref<Action> clone() const override { return new Repeat(inner->clone(), times); }
    ref<Action> reversed() const override {
        const ref<Action> back = inner->reversed();
        return back ? new Repeat(back, times) : nullptr;
    }

  private:
    ref<Action> inner;
    int times;
    int left = 0;
    double begun = 0;
};

// Bends the time before the inner action sees it. In a 2 s action, a curve value of 1.1 becomes
// 2.2 s, so composites can be eased like single moves.
class Eased final : public Action {
  public:
    Eased(ref<Action> action, Easing bend)
        : Action(action->duration()), inner(std::move(action)), easing(std::move(bend)) {}
    void start(Node& node) override {
        Action::start(node);
        inner->start(node);
    }
    void update(float t) override { at(t * seconds); }
    void at(double time) override {
        // The end bypasses the curve, so the action finishes exactly even if the curve doesn't
        // quite reach 1. The first test avoids dividing by zero.
        const bool isOver = seconds <= 0 || time >= seconds;
        inner->at(isOver ? seconds : easing(static_cast<float>(time / seconds)) * seconds);
    }
    void stop() override {
        if (inner->isRunning()) inner->stop();
        Action::stop();
    }
    ref<Action> clone() const override { return new Eased(inner->clone(), easing); }
    // Keeps the same curve rather than mirroring it: an action that slows down at its end does so
    // in reverse too.
    ref<Action> reversed() const override {
        const ref<Action> back = inner->reversed();
        return back ? new Eased(back, easing) : nullptr;
    }

  private:
    ref<Action> inner;
    Easing easing;
};

std::vector<ref<Action>> actionsOf(const std::vector<Act>& acts) {
    std::vector<ref<Action>> actions;
    actions.reserve(acts.size());
    for (const Act& act : acts) {
        // Skips empty acts, such as the result of reversing a `moveTo`.
        if (act.get()) actions.push_back(act.get());
    }
    return actions;
}

float mix(float from, float to, float t) { return from + (to - from) * t; }

}  // namespace

// Shares the action with this `Act` instead of copying it. The `Act` must not be empty, since the
// wrapper asks for its duration.
Act Act::ease(Easing easing) const { return ref<Action>(new Eased(action, std::move(easing))); }
Act Act::repeat(int times) const { return ref<Action>(new Repeat(action, times)); }
Act Act::forever() const { return repeat(-1); }
Act Act::reversed() const { return action->reversed(); }

Act moveBy(float seconds, Vec2 distance) {
    return travel(
        seconds, [=](Vec2) { return [=](float t) { return distance * t; }; },
        [=] { return moveBy(seconds, -distance); });
}

// Gives no reverse, so a reversed sequence leaves this step out.
Act moveTo(float seconds, Vec2 position) {
    return travel(seconds, [=](Vec2 from) { return [=](float t) { return (position - from) * t; }; });
}

Act jumpBy(float seconds, Vec2 distance, float height, int count) {
    return travel(
        seconds, [=](Vec2) { return jumps(distance, height, count); },
        [=] { return jumpBy(seconds, -distance, height, count); });
}

Act jumpTo(float seconds, Vec2 position, float height, int count) {
    return travel(seconds, [=](Vec2 from) { return jumps(position - from, height, count); });
}

// The control points and the end are positions, not offsets. Measured from the start, the curve's
// first term is zero and drops out.
Act bezierTo(float seconds, Vec2 control1, Vec2 control2, Vec2 end) {
    return travel(seconds, [=](Vec2 from) {
        return [=](float t) {
            const float u = 1 - t;
            return (control1 - from) * (3 * u * u * t) + (control2 - from) * (3 * u * t * t) +
                   (end - from) * (t * t * t);
        };
    });
}

// Writes absolute values from the scale at the start, so unlike moves, two of these at once
// overwrite each other.
Act scaleTo(float seconds, float scaleX, float scaleY) {
    return tween(seconds, [=](Node& node) {
        return [=, &node, x = node.scaleX(), y = node.scaleY()](float t) {
            node.setScale(mix(x, scaleX, t), mix(y, scaleY, t));
        };
    });
}

Act scaleTo(float seconds, float scale) { return scaleTo(seconds, scale, scale); }

// Multiplies the scale found at the start: from 0.5 with a factor of 3, halfway is 0.5 * 2 = 1 and
// the end is 1.5. Reversing needs a factor other than 0.
Act scaleBy(float seconds, float factor) {
    const auto plan = [=](Node& node) {
        return [=, &node, x = node.scaleX(), y = node.scaleY()](float t) {
            const float now = mix(1, factor, t);
            node.setScale(x * now, y * now);
        };
    };
    return tween(seconds, plan, [=] { return scaleBy(seconds, 1 / factor); });
}

// Follows the plain difference of the numbers, not the shorter way round: from 350 to 10 turns
// back by 340 degrees.
Act rotateTo(float seconds, float degrees) {
    return tween(seconds, [=](Node& node) {
        return [=, &node, from = node.rotation()](float t) { node.setRotation(mix(from, degrees, t)); };
    });
}

Act rotateBy(float seconds, float degrees) {
    const auto plan = [=](Node& node) {
        return [=, &node, last = 0.f](float t) mutable {
            // Adds only the change since the last frame, so other rotations are kept. For 90
            // degrees, going from t = 0.5 to 0.75 adds 67.5 - 45 = 22.5.
            node.setRotation(node.rotation() + degrees * t - last);
            last = degrees * t;
        };
    };
    return tween(seconds, plan, [=] { return rotateBy(seconds, -degrees); });
}

Act fadeTo(float seconds, int opacity) {
    return tween(seconds, [=](Node& node) {
        return [=, &node, from = static_cast<float>(node.opacity())](float t) {
            node.setOpacity(static_cast<int>(std::lround(mix(from, static_cast<float>(opacity), t))));
        };
    });
}

Act fadeIn(float seconds) { return fadeTo(seconds, 255); }
Act fadeOut(float seconds) { return fadeTo(seconds, 0); }

Act tween(float seconds, float from, float to, std::function<void(float)> show) {
    return tween(seconds, [=](Node&) { return [=](float t) { show(mix(from, to, t)); }; });
}

Act delay(float seconds) {
    // Has itself as its reverse, so a reversed sequence keeps its pauses.
    return tween(seconds, [](Node&) { return [](float) {}; }, [=] { return delay(seconds); });
}

Act call(std::function<void()> function) {
    return moment([function = std::move(function)](Node&) { function(); });
}

Act placeAt(Vec2 position) {
    return moment([=](Node& node) { node.setPosition(position); });
}

Act appear() {
    return moment([](Node& node) { node.setVisible(true); });
}

Act vanish() {
    return moment([](Node& node) { node.setVisible(false); });
}

Act removeSelf() {
    // The flag lets `Sequence::at` go on after the removal has cleared its target: in
    // `sequence(removeSelf(), call(f))`, f still runs.
    return moment([](Node& node) { node.removeFromParent(); }, true);
}

Act sequence(std::vector<Act> steps) { return ref<Action>(new Sequence(actionsOf(steps))); }
Act together(std::vector<Act> parts) { return ref<Action>(new Together(actionsOf(parts))); }

}  // namespace dov
