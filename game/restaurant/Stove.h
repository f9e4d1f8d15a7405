#pragma once

#include "engine/base/Ref.h"
#include "game/restaurant/Cooking.h"

namespace dov {

/// One stove in a genre's kitchen, which the player may not have bought yet. StoveManager keeps all stoves
/// until the game restarts.
class Stove {
  public:
    Stove(CookingGenre ofGenre, int id) : genre(ofGenre), stoveId(id) {}

    CookingGenre getCookingGenre() const { return genre; }
    /// The stove's number, counted from 1 in each genre.
    int getStoveId() const { return stoveId; }
    bool getIsForExpand() const;
    /// Null when the stove is empty.
    ref<Cooking> getCooking() const;
    bool getIsEmpty() const;
    bool finishedCooking() const;
    /// 0 when the stove is empty.
    int64_t getFinishCookingTime() const;

    /// Whether the player owns the stove, it is free and it fits the dish's genre.
    bool canStartCooking(const Foods& dish) const;
    /// Starts the dish and uses up its ingredients. False if it can't be started.
    bool startCooking(Foods& dish);
    /// Collects the dish.
    bool cleanUp();

  private:
    CookingGenre genre;
    int stoveId;
    mutable ref<Cooking> cooking;  // what getCooking returned last
};

}  // namespace dov
