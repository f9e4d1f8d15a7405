#pragma once

#include <string>
#include <vector>

#include "game/core/save/SQLiteBase.h"
#include "game/home/HomeItemId.h"

namespace dov {

/// What lies on the home floor until the player picks it up, as one table of the save keeps it.
class FloorItems : public SQLiteBase {
  public:
    /// All that lies there, in no other order than it is stored.
    std::vector<HomeItemId> getHomeItems() const;
    /// Puts more of a thing there. One `anyJunkItem` becomes a certain one.
    bool increaseItem(HomeItemId item) const;
    /// Picks up one. Returns how many the player has then.
    virtual int acquireItem(int id) const = 0;

  protected:
    using SQLiteBase::SQLiteBase;
    ~FloorItems() = default;
};

}  // namespace dov
