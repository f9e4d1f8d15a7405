/*
 * Loads the dog's animation for the current costume and starts its waiting loop;
 * `showBreakRockNotif` adds a short text above the dog.
 */
#include "game/chase/screens/DogGame.h"

#include "engine/base/Format.h"
#include "game/core/CostumeManager.h"
#include "game/ui/Kit.h"

namespace dov {

bool DogGame::init() {
    const int costume = CostumeManager::getInstance()->getCurrentCostumeIdForDog();
    if (!SACBase::init(format("animation/sac/dog_game_%d.sam", costume))) return false;
    playSection("wait", true);
    return true;
}

void DogGame::showBreakRockNotif() {
    // The label rises for 0.2 seconds, stays for 0.5 and then removes itself.
    kit::text(this, "!!!", {size().width / 2, size().height}, 40, kit::red)
        ->run(sequence(moveBy(0.2f, {0, 20}), delay(0.5f), removeSelf()));
}

}  // namespace dov
