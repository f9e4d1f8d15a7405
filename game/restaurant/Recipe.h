#pragma once

#include <string>

namespace dov {

class Foods;
class MasterColumns;

/// The recipe of one dish, and how the player can get it.
class Recipe {
  public:
    void read(MasterColumns& columns);

    int getRecipeId() const { return recipeId; }
    const std::string& getName() const { return name; }
    const std::string& getHowToGet() const { return howToGet; }
    /// The dish; null when the table of foods doesn't have it.
    Foods* getFood() const { return food; }
    bool getIsWorldMode() const { return isWorldMode; }

  private:
    int recipeId = 0;
    std::string name;
    std::string howToGet;
    Foods* food = nullptr;
    bool isWorldMode = false;
};

}  // namespace dov
