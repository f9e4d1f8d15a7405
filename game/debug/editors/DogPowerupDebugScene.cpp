/*
 * Makes one row with a level stepper for each power that the manager returns; the cells do the
 * editing.
 */
#include "game/debug/editors/DogPowerupDebugScene.h"

#include "game/core/DogPowerManager.h"
#include "game/debug/editors/DogPowerupDebugCell.h"

namespace dov {

bool DogPowerupDebugScene::init() {
    return DebugListScene::init(
        rowsOf(DogPowerManager::getInstance()->getAllResources(), cellRow<DogPowerupDebugCell, DogPower>));
}

}  // namespace dov
