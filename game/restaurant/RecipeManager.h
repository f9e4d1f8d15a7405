#pragma once

#include <string>
#include <vector>

#include "engine/base/Instance.h"
#include "game/restaurant/CookingGenre.h"
#include "game/restaurant/Recipe.h"
#include "game/restaurant/Recipes.h"

namespace dov {

/// All recipes, and which of them the player owns. Lists are in the order of the catalogue; what they hold
/// stays valid as long as the game runs.
class RecipeManager : public Instance<RecipeManager> {
  public:
    /// The player's own.
    std::vector<const Recipe*> getRecipes() const;
    std::vector<const Recipe*> getAllRecipes() const;
    std::vector<const Recipe*> getRecipeWithGenre(CookingGenre genre) const;
    // Null when there is none.
    const Recipe* getRecipe(int id) const;
    const Recipe* getRecipeByFoodId(int foodId) const;

    bool hasRecipe(int id) const { return owned.HasRecipe(id); }
    /// Gives it to the player, who may own it already. Its genre is marked as new, except for the very first.
    bool buyRecipe(int id);
    bool removeRecipe(int id) { return owned.removeRecipe(id); }
    /// Dia for having shared the recipe of a first catch. False when they could not be stored.
    static bool payForSharing();

    bool hasGenreRecipe(CookingGenre genre) const { return !getRecipeWithGenre(genre).empty(); }
    /// How many genres the player can cook in.
    int getUnlockedGenreCount() const;

    // A genre's mark for new recipes, until the player has opened it. Keys are empty for what is no genre.
    static bool hasNewRecipe(CookingGenre genre);
    static void setNewRecipeFlag(CookingGenre genre, bool isNew);
    static std::string getNewRecipeKey(CookingGenre genre);
    // Where the player was leafing, as long as the kitchen is open.
    static int getRecipePage(CookingGenre genre);
    static void saveRecipePage(CookingGenre genre, int page);
    static void resetRecipePage();
    static std::string getRecipePageKey(CookingGenre genre);

  private:
    template <class Condition>
    std::vector<const Recipe*> select(Condition condition) const;

    Recipes owned;
};

}  // namespace dov
