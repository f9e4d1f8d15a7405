/*
 * Makes one row for each recipe that the manager returns; the cells only read it, hence the const
 * type.
 */
#include "game/debug/editors/RecipeDebugScene.h"

#include "game/debug/editors/RecipeDebugCell.h"
#include "game/restaurant/RecipeManager.h"

namespace dov {

bool RecipeDebugScene::init() {
    return DebugListScene::init(
        rowsOf(RecipeManager::getInstance()->getAllRecipes(), cellRow<RecipeDebugCell, const Recipe>));
}

}  // namespace dov
