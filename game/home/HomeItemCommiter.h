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
    /// One thing of this id from a table of the floor, if one still lies there. Returns how many the player
    /// has then.
    int pickUp(const std::string& table, int id);
    /// Stores it now. What can't be stored waits for the next time.
    bool commit();
    /// The floor is laid out anew: what was not stored lies there again.
    void reset();

  private:
    std::map<std::pair<std::string, int>, int> pickedUp;  // how many, by table and id
    Timers timers;
};

}  // namespace dov
