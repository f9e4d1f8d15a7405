#pragma once

#include <map>
#include <string>
#include <utility>

#include "engine/base/Instance.h"
#include "engine/scene/Timers.h"

namespace dov {

/// What the player has just picked up from the home floor. A finger sweeps over many things at once, so they
/// are stored together, half a second after the last one: all are the player's and gone from the floor, or
/// all still lie there.
class HomeItemCommiter : public Instance<HomeItemCommiter> {
  public:
    /// Whether the game has a thing of this id.
    static bool isKnown(int id);
    static constexpr const char* floorTable = "home_floor_items";
    static constexpr const char* autoBonusTable = "dog_auto_bonus";

    // One more thing of this id is picked up, if one still lies there: of what the player has earned, or of
    // what the dog has gathered. Both return how many the player has then.
    int increaseHomeFloorItem(int id) { return pickUp(floorTable, id); }
    int increaseAutoBonus(int id) { return pickUp(autoBonusTable, id); }

    /// Stores it now. What can't be stored waits for the next time.
    bool commit();
    /// Shows the dia in the wallet that have arrived there; again once they are stored, if they are not yet.
    void refreshWallet();
    /// The floor is laid out anew: what was not stored lies there again.
    void reset();

  private:
    int pickUp(const std::string& table, int id);

    std::map<std::pair<std::string, int>, int> pickedUp;  // how many, by table and id
    bool isWalletStale = false;
    Timers timers;
};

}  // namespace dov
