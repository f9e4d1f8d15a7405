#pragma once

#include "engine/base/Instance.h"
#include "engine/event/Event.h"
#include "game/home/BonusBase.h"
#include "game/home/FloorItems.h"
#include "game/home/HomeItemCommiter.h"

namespace dov {

/// The things that the dog finds while the player is away. They wait on the home floor until they are picked
/// up, only so many at a time.
class DogAutoBonusManager final : public Instance<DogAutoBonusManager>, public BonusBase, public FloorItems {
  public:
    DogAutoBonusManager() : FloorItems(HomeItemCommiter::autoBonusTable) {}
    int acquireItem(int id) const override { return HomeItemCommiter::getInstance()->increaseAutoBonus(id); }
    void initData();

    /// The player is back: one find for each full interval, at most as many as the dog's nose is good for.
    /// Nothing before the end of the tutorial.
    void checkAndSaveBonus();
    /// One find for a player of this rank.
    bool calcAndSaveBonus(int rank);
    /// All that the dog can find at once.
    bool setBonusFull();
    bool setDebug() { return setBonusFull(); }

    int getAllItemCount() const;

  private:
    Listeners listeners;
};

}  // namespace dov
