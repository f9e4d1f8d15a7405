/*
 * Runs the gift box from its arrival to its end. startAnimation slides it in and makes it
 * tappable. A tap goes through open, which collects the bonus and plays the "tap" section; when
 * that ends, showItems bursts the box and announces the items. canTap is cleared once the bonus is
 * collected, so taps during the opening do nothing.
 */
#include "game/home/screens/visitors/Cardboard.h"

#include "engine/base/Format.h"
#include "engine/scene/Timers.h"
#include "engine/widget/Particles.h"
#include "game/app/SoundManager.h"
#include "game/guild/HunterGuildManager.h"
#include "game/home/Events.h"
#include "game/home/HomePosition.h"
#include "game/ui/effects/Smoke.h"

namespace dov {
namespace {

// Ties the timer started in startAnimation to its cancel at the end of the slide.
constexpr char dustTimer[] = "hoge";

struct Puff {
    Vec2 place;  // as fractions of the box
    float scale;
};
constexpr Puff puffs[] = {
    {{0.17f, 0.5f}, 1.3f}, {{0.32f, 0.35f}, 1.6f}, {{0.77f, 0.7f}, 1.5f}, {{0.92f, 0.4f}, 1.5f}};

/// Converts a point from fractions of the box to the parent's coordinates.
Vec2 inParentAt(const Node& box, Vec2 fraction) {
    return box.toParent() * Vec2{box.size().width * fraction.x, box.size().height * fraction.y};
}

}  // namespace

bool Cardboard::init() {
    if (!SACBase::init("animation/sac/cardboard.sam")) return false;
    playSection("wait", true);
    return true;
}

void Cardboard::startAnimation(Vec2 target) {
    SoundManager::playSE("sounds/07_se_dust.mp3");
    const int ground = HomePosition::create(HomePosition::currentHomeId())->getHunterGuildIllustId();
    timers().every(dustTimer, 0.05, [this, ground] {
        const ref<Particles> dust = Particles::create(format("particles/cardboard_smoke_%d.plist", ground));
        if (!dust) return;
        // The middle of the lower edge, looked up anew at each tick, so new dust follows the
        // slide. Being the parent's child, dust already raised isn't carried along.
        dust->setPosition(inParentAt(*this, {0.5f, 0}));
        parent()->addChild(dust, -1);
    });
    run(sequence(moveTo(0.6f, target).ease(ease::expoOut), call([this] {
                     timers().cancel(dustTimer);
                     canTap = true;
                 })));
}

void Cardboard::onTouchEnded(const Touch&) {
    if (!isTapped || !canTap) return;
    SoundManager::playSE("sounds/6_se_select.mp3");
    open();
}

void Cardboard::open() {
    // If no bonus is given, canTap stays set and the box can be tapped again.
    if (!HunterGuildManager::getInstance()->getBonus()) return;
    canTap = false;
    playSection("tap", [this] { showItems(); });
}

void Cardboard::showItems() {
    burst(*this);
    // burst only starts a fade of 1 s, so the box is still in the scene when this is sent.
    events::getHunterGuildBonusItems.send();
}

void Cardboard::burst(Node& box) {
    SoundManager::playSE("sounds/16_se_bonus.mp3");
    // The puffs belong to the box's parent, so they don't fade or vanish with the box.
    for (const Puff& puff : puffs)
        Smoke::puff(*box.parent(), inParentAt(box, puff.place), 0, puff.scale, 0.3f, {0.5f, 0.1f});
    box.run(sequence(fadeOut(1), removeSelf()));
}

}  // namespace dov
