#include "game/ui/effects/Shake.h"

#include <random>

#include "engine/scene/Node.h"

namespace dov {
namespace {

/// A random number from -1 to 1. Its own generator keeps shaking from changing the game's random results.
float anywhere() {
    static std::minstd_rand random;
    return std::uniform_real_distribution<float>(-1, 1)(random);
}

}  // namespace

Shake::Shake(float duration, Vec2 most, bool fades, int jumps)
    : Action(duration), strength(most), decay(fades), count(jumps) {}

ref<Shake> Shake::create(float duration, Vec2 strength, bool decay, int count) {
    return new Shake(duration, strength, decay, count);
}

ref<Shake> Shake::create(float duration, Vec2 strength, int count) {
    return create(duration, strength, true, count);
}

ref<Action> Shake::clone() const { return new Shake(static_cast<float>(seconds), strength, decay, count); }

void Shake::start(Node& node) {
    Action::start(node);
    lastOffset = {};
    jumpsDone = 0;
}

void Shake::update(float t) {
    if (!target) return;
    // After a late frame the missed jumps follow one by one.
    if (count > 0 && t * static_cast<float>(count) < static_cast<float>(jumpsDone)) return;
    ++jumpsDone;
    const Vec2 most = decay ? strength * (1 - t) : strength;
    moveTo({most.x * anywhere(), most.y * anywhere()});
}

void Shake::stop() {
    if (target) moveTo({});
    Action::stop();
}

void Shake::moveTo(Vec2 offset) {
    target->setPosition(target->position() - lastOffset + offset);
    lastOffset = offset;
}

}  // namespace dov
