#pragma once

#include <map>
#include <vector>

#include "game/core/Foods.h"

namespace dov {
class Stove;
}

namespace dov::economy {

/// What the player has to cook and to find for the dishes wished for, given the stock and the stoves. Earlier
/// wishes come first, and the lists keep their order.
class Plan {
  public:
    Plan();

    void wish(int foodId, int num);
    void wish(const std::vector<Foods::Stuff>& stuffs);
    /// How many in stock are not claimed by a wish.
    int spare(const Foods& food) const;
    bool canSpare(const std::vector<Foods::Stuff>& stuffs) const;

    /// Dishes whose ingredients are in stock, one entry for each portion.
    std::vector<Foods*> toCook;
    /// Ingredients that are short, and dishes whose recipe the player doesn't have.
    std::vector<Foods*> lacking;

  private:
    /// Returns whether the stock was sufficient.
    bool claim(Foods& food, int num);

    std::map<int, int> cooking;
    std::map<int, int> claimed;
};

/// The player's own stoves, of all genres.
std::vector<Stove*> ownStoves();

}  // namespace dov::economy
