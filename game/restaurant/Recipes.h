#pragma once

#include <vector>

#include "game/core/save/SQLiteBase.h"

namespace dov {

/// The ids of the recipes that the player owns, as stored in the save.
class Recipes : public SQLiteBase {
  public:
    Recipes() : SQLiteBase("recipes") {}

    const std::vector<int>& getAllTypeIds() const;
    bool HasRecipe(int id) const;
    bool buyRecipe(int id);
    bool removeRecipe(int id);

  private:
    mutable CopyOfSave<std::vector<int>> owned;
};

}  // namespace dov
