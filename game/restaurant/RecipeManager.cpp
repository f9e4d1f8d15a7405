/*
 * Answers queries about recipes by filtering the catalogue through select, with ownership taken
 * from the save. The marks for new recipes and the last pages are kept apart from that, in the
 * settings, under one key per genre.
 */
#include "game/restaurant/RecipeManager.h"

#include <algorithm>

#include "engine/io/Settings.h"
#include "game/core/FoodManager.h"
#include "game/core/OtherParameter.h"
#include "game/core/UserData.h"
#include "game/core/tables/MasterTable.h"

namespace dov {
namespace {

std::string keyOf(const std::string& beginning, CookingGenre genre) {
    constexpr const char* names[] = {"boil", "roast", "process", "other"};
    // The names must stay in the order of the enum: roast is 2, so it takes index 1. The value all
    // gives 4 and fails the range check, and so would 0, which wraps around to a huge unsigned
    // number.
    const size_t number = static_cast<size_t>(genre) - 1;
    return number < std::size(names) ? beginning + names[number] : std::string();
}

const std::vector<Recipe>& catalogue() { return masterTable<Recipe>("recipes.json"); }

}  // namespace

template <class Condition>
std::vector<const Recipe*> RecipeManager::select(Condition condition) const {
    std::vector<const Recipe*> found;
    // Iterates by reference, because the result holds the addresses of the catalogue's own
    // records.
    for (const Recipe& recipe : catalogue())
        if (condition(recipe)) found.push_back(&recipe);
    return found;
}

std::vector<const Recipe*> RecipeManager::getRecipes() const {
    return select([this](const Recipe& recipe) { return hasRecipe(recipe.getRecipeId()); });
}

std::vector<const Recipe*> RecipeManager::getAllRecipes() const {
    return select([](const Recipe&) { return true; });
}

std::vector<const Recipe*> RecipeManager::getRecipeWithGenre(CookingGenre genre) const {
    return select([=, this](const Recipe& recipe) {
        const Foods* dish = recipe.getFood();
        // The null check has to come first, since a recipe's dish can be missing from the table of
        // foods.
        return dish && CookingGenre{dish->getGenreId()} == genre && hasRecipe(recipe.getRecipeId());
    });
}

const Recipe* RecipeManager::getRecipe(int id) const {
    return findRecord(catalogue(), &Recipe::getRecipeId, id);
}

const Recipe* RecipeManager::getRecipeByFoodId(int foodId) const {
    const auto found = select(
        [foodId](const Recipe& recipe) { return recipe.getFood() && recipe.getFood()->getId() == foodId; });
    // If several recipes lead to the same dish, the first in the catalogue wins.
    return found.empty() ? nullptr : found[0];
}

bool RecipeManager::buyRecipe(int id) {
    constexpr int first = 1;
    return transaction([&] {
        const Recipe* recipe = getRecipe(id);
        // The mark lives in the settings, outside the transaction, so it is set only after the
        // commit; otherwise it could remain for a recipe that was not stored. An unknown id gets
        // no mark but is still passed on to owned.
        if (recipe && recipe->getFood() && id != first)
            afterCommit([=] { setNewRecipeFlag(CookingGenre{recipe->getFood()->getGenreId()}, true); });
        return owned.buyRecipe(id);
    });
}

bool RecipeManager::payForSharing() {
    const int dia = OtherParameter::getInstance()->getNewRecipeGetShareDiaNum();
    return transaction([dia] { UserData::getInstance()->increaseDia(dia, true); });
}

int RecipeManager::getUnlockedGenreCount() const {
    // A genre counts as unlocked once the player owns a recipe for it, so the result lies between
    // 0 and 4.
    return static_cast<int>(std::count_if(std::begin(cookingGenres), std::end(cookingGenres),
                                          [this](CookingGenre genre) { return hasGenreRecipe(genre); }));
}

bool RecipeManager::hasNewRecipe(CookingGenre genre) { return settings().getBool(getNewRecipeKey(genre)); }

void RecipeManager::setNewRecipeFlag(CookingGenre genre, bool isNew) {
    settings().set(getNewRecipeKey(genre), isNew);
}

std::string RecipeManager::getNewRecipeKey(CookingGenre genre) { return keyOf("new_recipe_key_", genre); }

int RecipeManager::getRecipePage(CookingGenre genre) { return settings().getInt(getRecipePageKey(genre)); }

void RecipeManager::saveRecipePage(CookingGenre genre, int page) {
    settings().set(getRecipePageKey(genre), page);
}

void RecipeManager::resetRecipePage() {
    // cookingGenres leaves out all, which has no key of its own, so nothing is saved under an
    // empty key.
    for (const CookingGenre genre : cookingGenres) saveRecipePage(genre, 0);
}

std::string RecipeManager::getRecipePageKey(CookingGenre genre) { return keyOf("recipe_page_key_", genre); }

}  // namespace dov
