#pragma once

#include <string>
#include <vector>

#include "engine/base/Instance.h"
#include "game/restaurant/CookingGenre.h"
#include "game/restaurant/Recipe.h"
#include "game/restaurant/Recipes.h"

namespace dov {

/// All recipes, and which of them the player owns. Lists are in the order of the catalogue; pointers stay
/// valid until the game restarts.
class RecipeManager : public Instance<RecipeManager> {
  public:
    /// The recipes that the player owns.
    std::vector<const Recipe*> getRecipes() const;
    std::vector<const Recipe*> getAllRecipes() const;
    std::vector<const Recipe*> getRecipeWithGenre(CookingGenre genre) const;
    // Null when no recipe matches.
    const Recipe* getRecipe(int id) const;
    const Recipe* getRecipeByFoodId(int foodId) const;

    bool hasRecipe(int id) const { return owned.HasRecipe(id); }
    /// Gives a recipe to the player, who may already own it. Marks its genre as new, except for the very
    /// first recipe.
    bool buyRecipe(int id);
    bool removeRecipe(int id) { return owned.removeRecipe(id); }
    /// Pays the dia for sharing the recipe of a first catch. False if that could not be stored.
    static bool payForSharing();

    bool hasGenreRecipe(CookingGenre genre) const { return !getRecipeWithGenre(genre).empty(); }
    int getUnlockedGenreCount() const;

    // A genre with new recipes has a mark until the player taps its tab or one of its stoves. Keys are empty
    // for an invalid genre.
    static bool hasNewRecipe(CookingGenre genre);
    static void setNewRecipeFlag(CookingGenre genre, bool isNew);
    static std::string getNewRecipeKey(CookingGenre genre);
    // The page that the player last saw in each genre, kept while the kitchen is open.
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
