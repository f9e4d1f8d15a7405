#pragma once

#include <map>
#include <vector>

#include "game/core/Foods.h"

namespace dov {
class CookingArena;
}

namespace dov::autoplay {

/// What the player needs now. The stock is reserved for orders, new dishes and exams, the most urgent first.
/// The rest is spare.
class Needs {
  public:
    enum class Urgency { order, newDish, chefExam, spotOrder };
    struct Lack {
        const Foods* food;
        Urgency urgency;
    };

    Needs();

    // In each list, the most urgent food comes first
    std::vector<const Foods*> dishesToCook;  // their ingredients are in stock
    std::vector<Lack> ingredients;
    std::vector<Lack> recipes;  // the dishes whose recipe is missing

    /// The orders that can be served without taking food from anything more urgent.
    std::vector<int> readyOrders;
    /// The next chef exam. Null until the stock is enough for whichever of its stages is drawn.
    const CookingArena* readyExam = nullptr;

    int spare(const Foods& food) const;
    bool canSpare(const std::vector<Foods::Stuff>& stuffs) const;

  private:
    void askForOrder(int type, Urgency urgency);
    void askForNewDishes();
    void askForChefExam();
    /// Reserves these foods. Returns whether all are in stock.
    bool askFor(const std::vector<Foods::Stuff>& stuffs, Urgency urgency);
    void askForOneMore(const Foods& food, Urgency urgency);

    std::map<int, int> stock;     // not reserved yet, by food id
    std::map<int, int> onStoves;  // not reserved yet, by dish id
};

}  // namespace dov::autoplay
