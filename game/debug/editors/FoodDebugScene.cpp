/*
 * Makes one stock-editing row for each food that the manager returns; the cells do the work.
 */
#include "game/debug/editors/FoodDebugScene.h"

#include "game/core/FoodManager.h"
#include "game/debug/editors/FoodDebugCell.h"

namespace dov {

bool FoodDebugScene::init() {
    return DebugListScene::init(
        rowsOf(FoodManager::getInstance()->getAllResources(), cellRow<FoodDebugCell, Foods>));
}

}  // namespace dov
