#pragma once

#include <vector>

#include "engine/event/Event.h"
#include "game/event/TraderVisit.h"

namespace dov {

class Foods;

/// A trader who takes foods and, two hours later, leaves a basket with foods in return. Their kinds are
/// chosen and stored when the player gives the foods. A subclass defines what the trader takes and what it is
/// worth.
class FoodExchangeManagerBase : public TraderVisit {
  public:
    enum Type { Food = 0, Fish = 1 };
    struct FoodData {
        int foodId = 0;
        int count = 0;
        bool operator==(const FoodData&) const = default;
    };
    using FoodList = std::vector<FoodData>;

    static bool isContainSameFood(const FoodList& list, int foodId);
    static int totalCount(const FoodList& list);

    SAVED_TIME(FoodReturnTime, "food_return_time")
    SAVED_VALUE(ReturnFoodId1, "return_food_id_1", 0, 0, most)
    SAVED_VALUE(ReturnFoodId2, "return_food_id_2", 0, 0, most)
    SAVED_VALUE(ReturnFoodId3, "return_food_id_3", 0, 0, most)
    /// The value of the given foods: a number of vegetables, or coins for the fish trader.
    SAVED_VALUE(GivenFoodNum, "given_food_num", 0, 0, most)

    /// The foods that the trader takes and the player has ever had, in the order of the catalogue.
    virtual std::vector<Foods*> getWantedFoods() const = 0;
    /// How many of this food the trader takes: the whole stock, up to a limit.
    int getGiveCount(const Foods& food) const;

    /// Gives the foods to the trader. Fails if a basket is still to come, if the trader doesn't accept the
    /// list, or if the player lacks the foods.
    bool setExchangeData(const FoodList& given);
    bool canGetReturnFood() const;
    /// Puts the basket's foods into the storehouse and returns them. Returns nothing if no basket is expected
    /// or the save failed.
    FoodList getReturnFood();

    /// For the developers' tools: the basket is due at once.
    void changeTimeForReturnFood() { setFoodReturnTime(momentAgo()); }

  protected:
    struct Terms {
        const char* table;
        int firstOrder;
        size_t mostKinds;
        int mostOfEach;
        Event<>* givenEvent;
    };
    explicit FoodExchangeManagerBase(const Terms& own) : TraderVisit(own.table, own.firstOrder), terms(own) {}
    virtual ~FoodExchangeManagerBase() = default;

    /// Stores the value of the given foods, and which foods will come back for them.
    virtual void promiseReturn(const FoodList& given) = 0;
    virtual FoodList promisedReturn() const = 0;

    static std::vector<Foods*> unlocked(std::vector<Foods*> foods);
    /// Removes a random candidate that is not in `except` and returns its id. There must be at least one.
    static int draw(std::vector<Foods*>& candidates, const FoodList& except = {});

  private:
    bool accepts(const FoodList& given) const;

    const Terms terms;
};

}  // namespace dov
