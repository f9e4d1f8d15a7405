#pragma once

#include "engine/base/Instance.h"
#include "engine/event/Event.h"
#include "game/home/BonusBase.h"
#include "game/home/FloorItems.h"
#include "game/home/HomeItemCommiter.h"

namespace dov {

/// The items that the dog finds while the player is away. They wait on the home floor until they are picked
/// up, and their number is limited.
class DogAutoBonusManager final : public Instance<DogAutoBonusManager>, public BonusBase, public FloorItems {
  public:
    DogAutoBonusManager() : FloorItems(HomeItemCommiter::autoBonusTable) {}
    int acquireItem(int id) const override { return HomeItemCommiter::getInstance()->increaseAutoBonus(id); }
    void initData();

    /// Called when the player returns. Adds one find for each full interval, up to the dog's limit, but none
    /// before the end of the tutorial.
    void checkAndSaveBonus();
    /// Adds one find for a player of this rank, if there is room on the floor.
    bool calcAndSaveBonus(int rank);
    /// Adds as many finds as one absence can bring at most.
    bool setBonusFull();
    bool setDebug() { return setBonusFull(); }

    int getAllItemCount() const;

  private:
    Listeners listeners;
};

}  // namespace dov
