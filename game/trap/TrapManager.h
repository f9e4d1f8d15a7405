#pragma once

#include <string>
#include <vector>

#include "engine/base/Instance.h"
#include "game/core/tables/Catalogue.h"
#include "game/trap/Trap.h"

namespace dov {

/// All traps, and the installed one, which works while the player is away. The player can check it four times
/// a day. Pointers stay valid until the game restarts.
class TrapManager : public Instance<TrapManager> {
  public:
    void initData();

    std::vector<Trap*> getAllResources() { return traps.all(); }
    Trap* getTrap(int id) { return traps.find(id); }
    /// Traps bought since the game last started come last, in the order of their purchase.
    std::vector<int> getAllOwnTrapIds();
    static int getUnlockedCount();
    /// Buys a trap or raises its level. The shop takes the payment.
    bool buyOrLevelupTrap(int id);

    Trap* getCurrentTrap() { return getTrap(getCurrentTrapId()); }
    static int getCurrentTrapId();
    /// Installs a trap in place of the current one. False when the player doesn't own it.
    bool installTrap(int id);
    /// Installs a trap that will catch the snake.
    bool installTrapForDebug(int id);
    /// Called when a restaurant goal unlocks the traps. The first trap already has a catch.
    bool installTrapForFirst();

    /// Whether the trap can be checked: a check hour has passed, or the player has never checked it.
    static bool didPassedTrapTerm();
    /// The next check hour, such as "08:00".
    static std::string getNextTrapTimeStr();
    /// Whether a check would find a catch now. TrapResultData stores the catch.
    static bool checkTrapResult();
    /// Checks the trap, which also counts for an achievement. A catch is paid and the trap set again;
    /// otherwise the player gets vegetables. False if the trap can't be checked yet.
    bool saveTrapResult();

    /// Older saves lack the number of catches of each trap. This counts them in the stored history.
    static bool migrateTrapSuccessCount();

  private:
    friend class Instance<TrapManager>;
    TrapManager();

    static bool calcTrapResult(const Trap& trap, int targetId);

    Catalogue<Trap> traps;
    std::vector<int> boughtIds;
};

}  // namespace dov
