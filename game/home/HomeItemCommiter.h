#pragma once

#include <map>
#include <string>
#include <utility>

#include "engine/base/Instance.h"
#include "engine/scene/Timers.h"

namespace dov {

/// Collects the items that the player picks up from the home floor. A finger can sweep over many items at
/// once, so they are stored in one transaction, at the latest half a second after the last pick-up.
class HomeItemCommiter : public Instance<HomeItemCommiter> {
  public:
    /// Whether this version of the game has an item with this id.
    static bool isKnown(int id);
    static constexpr const char* floorTable = "home_floor_items";
    static constexpr const char* autoBonusTable = "dog_auto_bonus";

    // Pick up one item of HomeFloorItem or of DogAutoBonusManager, if one is left. Both return how many of
    // this kind the player has now.
    int increaseHomeFloorItem(int id) { return pickUp(floorTable, id); }
    int increaseAutoBonus(int id) { return pickUp(autoBonusTable, id); }

    /// Stores the items now. If that fails, they are kept for the next attempt.
    bool commit();
    /// Updates the wallet's count, and again after the next commit if some items are not stored yet.
    void refreshWallet();
    /// Forgets the items that are not stored yet, so they are still on the floor.
    void reset();

  private:
    int pickUp(const std::string& table, int id);

    std::map<std::pair<std::string, int>, int> pickedUp;  // the number of items, by table and item id
    bool isWalletStale = false;
    Timers timers;
};

}  // namespace dov
