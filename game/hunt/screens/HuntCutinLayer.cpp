/*
 * Plays a catch as a chain in which the end of one section starts the next: "start", "event1",
 * "event2" with the animal's last words, and "event3". Then it calls the function given to init().
 * Nothing plays until startAnimation() is called.
 */
#include "game/hunt/screens/HuntCutinLayer.h"

#include "engine/scene/Director.h"
#include "game/app/SoundManager.h"
#include "game/core/tables/Layout.h"
#include "game/hunt/HuntTargetManager.h"
#include "game/hunt/screens/HuntCutin.h"
#include "game/ui/Kit.h"

namespace dov {

bool HuntCutinLayer::init(int targetId, std::function<void()> ended) {
    const ref<HuntCutin> animation = HuntCutin::create(targetId);
    // An animal without an animation makes the creation fail, so the caller must be ready to go on
    // without the layer.
    if (!Layer::init() || !animation) return false;
    huntTargetId = targetId;
    whenEnded = std::move(ended);
    cutin = animation;
    cutin->setPosition(director().visibleCenter());
    addChild(cutin);
    kit::picture(this, "images/hunt_cutin_mask.png", director().visibleCenter());
    return true;
}

void HuntCutinLayer::startAnimation() {
    SoundManager::pauseBGM();
    SoundManager::playSEHuntCutinStart(false);
    cutin->playSection("start", [this] { cutin->playSection("event1", [this] { showText(); }); });
}

void HuntCutinLayer::showText() {
    // The place of the text depends on the animal: animal 3 uses the key "map_3".
    const Vec2 at = layout::point(layout::read("json/hunt_event/cutin.json")[format("map_%d", huntTargetId)]);
    const HuntTarget& target = *HuntTargetManager::getInstance()->getHuntTarget(huntTargetId);
    lastWords = kit::text(this, target.getDeathComment(), at, 30);
    cutin->playSection("event2", [this] { hideText(); });
}

void HuntCutinLayer::hideText() {
    SoundManager::playSEHuntCutinEnd(false);
    lastWords->removeFromParent();
    cutin->playSection("event3", [this] { whenEnded(); });
}

}  // namespace dov
