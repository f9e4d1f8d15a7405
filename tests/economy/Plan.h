#pragma once

#include <map>
#include <vector>

#include "game/core/Foods.h"

namespace dov {
class Stove;
}

namespace dov::economy {

/// Lists what the player has to cook and to find for the foods passed to `wish`. The foods in stock and on
/// the stoves go to the earliest wishes first.
class Plan {
  public:
    Plan();

    void wish(int foodId, int num);
    void wish(const std::vector<Foods::Stuff>& stuffs);
    /// The amount in stock that no wish needs.
    int spare(const Foods& food) const;
    bool canSpare(const std::vector<Foods::Stuff>& stuffs) const;

    /// Dishes whose ingredients are in stock, one entry for each portion.
    std::vector<Foods*> toCook;
    /// Ingredients that are short, and dishes whose recipe the player doesn't have.
    std::vector<Foods*> lacking;

  private:
    /// Reserves this many and returns whether the stock was sufficient.
    bool claim(Foods& food, int num);

    std::map<int, int> cooking;
    std::map<int, int> claimed;
};

std::vector<Stove*> ownStoves();

}  // namespace dov::economy
