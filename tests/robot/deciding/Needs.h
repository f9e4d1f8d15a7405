#pragma once

#include <map>
#include <vector>

#include "game/core/Foods.h"

namespace dov {
class CookingArena;
}

namespace dov::autoplay {

/// What the player needs now. The stock is allotted to whatever asks for dishes, the most urgent first; the
/// rest is spare, and what is missing has to be found.
class Needs {
  public:
    enum class Urgency { order, newDish, chefExam, spotOrder };
    struct Lack {
        const Foods* food;
        Urgency urgency;
    };

    Needs();

    // The most urgent first
    std::vector<const Foods*> dishesToCook;  // their ingredients are in stock
    std::vector<Lack> ingredients;
    std::vector<Lack> recipes;  // listed by their dishes

    /// The orders that can be served without taking food from anything more urgent.
    std::vector<int> readyOrders;
    /// The next chef exam, once the dishes for any of its stages are in stock, so that the player can't fail.
    const CookingArena* readyExam = nullptr;

    int spare(const Foods& food) const;
    bool canSpare(const std::vector<Foods::Stuff>& stuffs) const;

  private:
    void askForOrder(int type, Urgency urgency);
    void askForNewDishes();
    void askForChefExam();
    /// Returns whether all of it is in stock.
    bool askFor(const std::vector<Foods::Stuff>& stuffs, Urgency urgency);
    void askForOneMore(const Foods& food, Urgency urgency);

    std::map<int, int> stock;     // not allotted yet, by food
    std::map<int, int> onStoves;  // likewise
};

}  // namespace dov::autoplay
