/*
 * Fills the how-to-get window with rows for the dishes of the running exam. The public init()
 * picks the ordinary series; the protected one takes any series, so a subclass can reuse it.
 */
#include "game/arena/screens/CookingArenaHowToGetCutin.h"

#include "game/app/LocalizedString.h"
#include "game/arena/CookingArenaManager.h"
#include "game/restaurant/screens/HowToGetRows.h"

namespace dov {

bool CookingArenaHowToGetCutin::init() { return init(*CookingArenaManager::getInstance()); }

bool CookingArenaHowToGetCutin::init(const ChefExams& exams) {
    if (!HowToGetCutin::init()) return false;
    setTitle(LocalizedString("cooking_arena_how_to_get_recipe_cutin_title", "レシピの入手方法"));
    setCellData(howToGet::recipeRows(exams.getCurrentStuffs()));
    return true;
}

}  // namespace dov
