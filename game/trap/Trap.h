#pragma once

#include <string>
#include <vector>

#include "game/core/Foods.h"
#include "game/hunt/HuntTool.h"

namespace dov {

/// The target id of the rare catch, a snake that has swallowed dia.
inline constexpr int TrapRareTargetId = 9999;

/// A trap, with the animals that it can catch and how often.
class Trap final : public HuntTool {
  public:
    struct Target {
        int targetId = 0;
        int freq = 0;
    };

    Trap() : HuntTool("traps", NoteTypeTraps) {}
    void read(MasterColumns& columns);

    /// The animals, the most frequent first.
    const std::vector<Target>& getTargets() const { return targets; }
    const Target& getMainTarget() const { return targets.front(); }
    /// The chance of a catch in percent, as shown to the player: the main target's chance plus the bonus for
    /// the trap's level.
    int getOdds() const;
    int getRareFreq() const { return rareFreq; }
    /// The dia for the rare catch: a snake that has swallowed them.
    int getDiaNum() const { return diaNum; }
    /// The vegetables that the player finds when nothing was caught.
    const Foods::Stuff& getVegetableData() const { return vegetable; }
    /// The names of the most frequent animals, always three: "?????" stands for an animal that the player
    /// never caught, and "-------" for one that the trap doesn't have.
    std::vector<std::string> getTargetNames() const;

    int getRandomTargetId() const;
    /// Whether the player's rank is high enough to buy the trap.
    bool canBuy() const;

  private:
    std::vector<Target> targets;
    int rareFreq = 0;
    int diaNum = 0;
    Foods::Stuff vegetable;
};

}  // namespace dov
