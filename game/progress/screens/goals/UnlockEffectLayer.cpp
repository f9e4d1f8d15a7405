/*
 * Plays its effect as a chain of timed steps in which each one starts the next: the flash calls
 * reveal, and a timer set there calls fadeAway. init only stores the goal, so nothing happens
 * until startUnlockEffect is called. The whole run takes 0.7 + 0.4 + 2 + 0.4 = 3.5 seconds.
 */
#include "game/progress/screens/goals/UnlockEffectLayer.h"

#include "engine/scene/ColorLayer.h"
#include "engine/scene/Director.h"
#include "engine/scene/Timers.h"
#include "game/app/SoundManager.h"
#include "game/home/HomePosition.h"
#include "game/progress/Events.h"
#include "game/progress/UnlockManager.h"
#include "game/ui/effects/ConfettiLayer.h"
#include "game/ui/effects/Smoke.h"

namespace dov {
namespace {

constexpr float flashSeconds = 0.7f;
constexpr float fadeSeconds = 0.4f;
constexpr double confettiSeconds = 2;

constexpr struct {
    Vec2 offset;
    float startScale;
} puffs[] = {{{-50, -20}, 0.05f}, {{40, -40}, 0.1f}, {{-20, -50}, 0.4f}, {{10, 0}, 0.5f}};

}  // namespace

bool UnlockEffectLayer::init(int goal) {
    goalId = goal;
    return Layer::init();
}

void UnlockEffectLayer::startUnlockEffect() {
    SoundManager::playSE("sounds/16_se_bonus.mp3");
    const ref<ColorLayer> flash = ColorLayer::create(colors::white);
    addChild(flash);
    // reveal runs after 1.1 seconds, when the flash has faded out, and just before the flash
    // removes itself.
    flash->run(sequence(delay(flashSeconds), fadeOut(fadeSeconds), call([this] { reveal(); }), removeSelf()));
}

void UnlockEffectLayer::reveal() {
    events::unlockEffectStartForHomeObjects.send();
    showSmoke();
    ConfettiLayer::throwOn(*this, director().visibleCenter(), size());
    UnlockManager::finishUnlockEffect();  // a player who leaves earlier sees it at the next visit
    timers().once("remove", confettiSeconds, [this] { fadeAway(); });
}

void UnlockEffectLayer::showSmoke() {
    const ref<HomePosition> places = HomePosition::create(goalId);
    const auto opens = [this](int feature) {
        // A feature's place gets smoke only at the goal that unlocks it, while the restaurant gets
        // it at each goal.
        return UnlockManager::getFeatureUnlockLevel(feature) == goalId;
    };
    addSmoke(places->getRestaurantPositionData());
    if (opens(UnlockManager::FeatureTrap)) addSmoke(places->getTrapPositionData());
    if (opens(UnlockManager::FeatureArena)) addSmoke(places->getArenaPositionData());
}

void UnlockEffectLayer::addSmoke(Vec2 at) {
    for (const auto& [offset, startScale] : puffs) Smoke::puff(*this, at + offset, startScale, 2.5f, 0.4f);
}

void UnlockEffectLayer::fadeAway() {
    // The fade acts on this layer, so its opacity has to reach the children, or the smoke and
    // confetti would not fade with it.
    cascadeOpacityToAll();
    run(sequence(fadeOut(fadeSeconds), removeSelf()));
    if (callback) callback();
}

}  // namespace dov
