/*
 * Shows a recipe's id, its name and whether the player has it. A touch reaches toggleOwned, which
 * buys or removes the recipe through the manager.
 */
#include "game/debug/editors/RecipeDebugCell.h"

#include "game/restaurant/RecipeManager.h"

namespace dov {

bool RecipeDebugCell::init(const Recipe& recipe) {
    recipeId = recipe.getRecipeId();
    addText(format("%d", recipeId), 5, 33);
    Label* const name = addText(recipe.getName(), 40);
    name->setBox({300, 100});
    name->setAlign(Align::left, VAlign::center);
    hasOwn = addText(createIsOwnString(RecipeManager::getInstance()->hasRecipe(recipeId)), width() - 200);
    hasOwn->setName("hasOwn");
    return true;
}

void RecipeDebugCell::toggleOwned() {
    RecipeManager& recipes = *RecipeManager::getInstance();
    if (recipes.hasRecipe(recipeId)) {
        recipes.removeRecipe(recipeId);
    } else {
        recipes.buyRecipe(recipeId);
    }
    // Asks the manager again instead of flipping the text, so the cell shows the state that really
    // resulted.
    hasOwn->setText(createIsOwnString(recipes.hasRecipe(recipeId)));
}

}  // namespace dov
