#pragma once

#include <map>
#include <vector>

#include "game/core/Foods.h"

namespace dov {
class CookingArena;
}

namespace dov::autoplay {

/// What the player works towards at this moment. The stock is shared out among the things that ask for
/// dishes, the most urgent first; what none of them gets is spare, and what they lack has to be found.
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
    std::vector<Lack> recipes;  // by their dishes

    /// Those that can be served without taking from anything more urgent.
    std::vector<int> readyOrders;
    /// The next chef exam, once the dishes of all its stages are there, so that it can't be lost.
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

    std::map<int, int> stock;     // not shared out yet, by food
    std::map<int, int> onStoves;  // likewise
};

}  // namespace dov::autoplay
