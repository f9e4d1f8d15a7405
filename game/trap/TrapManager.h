#pragma once

#include <string>
#include <vector>

#include "engine/base/Instance.h"
#include "game/core/tables/Catalogue.h"
#include "game/trap/Trap.h"

namespace dov {

/// The traps, and the one that is installed. It works while the player is away; four hours of the day are
/// there to look after it. What it hands out stays valid as long as the game runs.
class TrapManager : public Instance<TrapManager> {
  public:
    void initData();

    std::vector<Trap*> getAllResources() { return traps.all(); }
    /// Null when there is none.
    Trap* getTrap(int id) { return traps.find(id); }
    /// Those bought since the game was started stand last, in the order of their purchase.
    std::vector<int> getAllOwnTrapIds();
    /// How many the player owns.
    static int getUnlockedCount();
    /// Buys a trap or raises its level. The price is the shop's matter.
    bool buyOrLevelupTrap(int id);

    Trap* getCurrentTrap() { return getTrap(getCurrentTrapId()); }
    static int getCurrentTrapId();
    /// Sets a trap, in place of the one that is there. False when the player doesn't own it.
    bool installTrap(int id);
    /// The snake walks into this one.
    bool installTrapForDebug(int id);
    /// With the goal that opens the traps: in the first one there is something already.
    bool installTrapForFirst();

    /// Whether there is anything to look after: a check hour has passed, or nobody ever looked.
    static bool didPassedTrapTerm();
    /// The next check hour: "08:00".
    static std::string getNextTrapTimeStr();
    /// Whether the player will find a catch. TrapResultData knows which.
    static bool checkTrapResult();
    /// Looks after the trap, which also counts for an achievement. With a catch it is paid and the trap set
    /// anew; without, the player finds vegetables. False when there is nothing to look after.
    bool saveTrapResult();

    /// Older saves didn't count the catches of each trap.
    static bool migrateTrapSuccessCount();

  private:
    friend class Instance<TrapManager>;
    TrapManager();

    static bool calcTrapResult(const Trap& trap, int targetId);

    Catalogue<Trap> traps;
    std::vector<int> boughtIds;
};

}  // namespace dov
