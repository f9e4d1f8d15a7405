#pragma once

#include "engine/base/Ref.h"
#include "game/restaurant/Cooking.h"

namespace dov {

/// One place to cook in a genre's kitchen. The last one may still be for sale. StoveManager keeps them all,
/// for as long as the game runs.
class Stove {
  public:
    Stove(CookingGenre ofGenre, int id) : genre(ofGenre), stoveId(id) {}

    CookingGenre getCookingGenre() const { return genre; }
    /// From 1 on in each genre.
    int getStoveId() const { return stoveId; }
    bool getIsForExpand() const;
    /// Null when the stove is empty.
    ref<Cooking> getCooking() const;
    bool getIsEmpty() const;
    bool finishedCooking() const;
    /// 0 when the stove is empty.
    int64_t getFinishCookingTime() const;

    /// Whether it is the player's, is free and is made for such a dish.
    bool canStartCooking(const Foods& dish) const;
    /// Uses up what the dish is made of. False when it can't be started.
    bool startCooking(Foods& dish);
    /// Collects the dish.
    bool cleanUp();

  private:
    CookingGenre genre;
    int stoveId;
    mutable ref<Cooking> cooking;  // what getCooking returned last
};

}  // namespace dov
