#include "game/event/screens/farmer/VegeBonusChara.h"

#include "engine/base/Log.h"
#include "engine/scene/Director.h"
#include "game/event/Events.h"
#include "game/event/screens/farmer/VegeBonusStartPopup.h"
#include "game/home/screens/HomeStorehouseOverflowPopup.h"
#include "game/restaurant/StorehouseManager.h"
#include "game/ui/ModalLayer.h"

namespace dov {
namespace {

constexpr float walkSeconds = 3;

}  // namespace

bool VegeBonusChara::init() {
    if (!Farmer::init()) return false;
    swallowTouches(*this);  // taps must not reach the buildings behind him
    on(events::vegeBonusCancel, [this] { dismissAnimation(); });
    return true;
}

void VegeBonusChara::onTouchEnded(const Touch&) {
    if (!isTapped || !getIsEnable() || director().isInTransition()) return;
    if (StorehouseManager::isOverflow()) return HomeStorehouseOverflowPopup::show();
    showAlert();
}

void VegeBonusChara::showAlert() {
    setIsEnable(false);
    // The field is chosen before the offer opens, so that no player pays for a missing one.
    VegeBonusData game = VegeBonusManager::getBonusData();
    if (game.stage) return VegeBonusStartPopup::create(std::move(game))->show();
    log::error("The farmer has no field for the player's rank");
    dismissAnimation();
}

void VegeBonusChara::dismissAnimation() {
    setIsEnable(false);
    setFlippedX(true);
    playSection("walk", true);
    run(sequence(moveBy(walkSeconds, {director().visibleSize().width, 0}), removeSelf()));
}

}  // namespace dov
