#pragma once

#include <string>
#include <vector>

#include "game/core/save/SQLiteBase.h"
#include "game/home/HomeItemId.h"

namespace dov {

/// Items that lie on the home floor until the player picks them up, stored in one table of the save.
class FloorItems : public SQLiteBase {
  public:
    /// In no particular order.
    std::vector<HomeItemId> getHomeItems() const;
    /// Adds items to the floor. `anyJunkItem` stands for a random kind of junk item.
    bool increaseItem(HomeItemId item) const;
    /// Picks up one item and returns how many of its kind the player has now.
    virtual int acquireItem(int id) const = 0;

  protected:
    using SQLiteBase::SQLiteBase;
    ~FloorItems() = default;
};

}  // namespace dov
