#pragma once

#include <map>
#include <vector>

#include "game/core/Foods.h"

namespace dov {
class Stove;
}

namespace dov::economy {

/// What it takes to get the dishes that a player wishes for, worked out from the stock and the stoves.
/// Earlier wishes have the first claim on both, and the lists keep their order.
class Plan {
  public:
    Plan();

    void wish(int foodId, int num);
    void wish(const std::vector<Foods::Stuff>& stuffs);
    /// How many of those in stock no wish has claimed.
    int spare(const Foods& food) const;
    bool canSpare(const std::vector<Foods::Stuff>& stuffs) const;

    /// Dishes whose ingredients are there, once for each portion.
    std::vector<Foods*> toCook;
    /// Ingredients that are short, and dishes whose recipe the player doesn't have.
    std::vector<Foods*> lacking;

  private:
    /// Returns whether there was enough.
    bool claim(Foods& food, int num);

    std::map<int, int> cooking;
    std::map<int, int> claimed;
};

/// The player's own stoves, of all genres.
std::vector<Stove*> ownStoves();

}  // namespace dov::economy
