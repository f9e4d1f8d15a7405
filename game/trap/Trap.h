#pragma once

#include <string>
#include <vector>

#include "game/core/Foods.h"
#include "game/hunt/HuntTool.h"

namespace dov {

/// In place of an animal: the snake that had swallowed dia.
inline constexpr int TrapRareTargetId = 9999;

/// A trap: the animals that walk into it, and how often.
class Trap final : public HuntTool {
  public:
    struct Target {
        int targetId = 0;
        int freq = 0;
    };

    Trap() : HuntTool("traps", NoteTypeTraps) {}
    void read(MasterColumns& columns);

    /// The most frequent ones first.
    const std::vector<Target>& getTargets() const { return targets; }
    const Target& getMainTarget() const { return targets.front(); }
    /// The chance of a catch in per cent, as the player is told: that of its main target, with the level's
    /// bonus.
    int getOdds() const;
    int getRareFreq() const { return rareFreq; }
    /// What the snake had swallowed.
    int getDiaNum() const { return diaNum; }
    /// What the player finds in it when nothing was caught.
    const Foods::Stuff& getVegetableData() const { return vegetable; }
    /// The three most frequent animals, as far as the player knows them.
    std::vector<std::string> getTargetNames() const;

    /// Who walks into it next.
    int getRandomTargetId() const;
    /// Whether the player's rank is high enough for it.
    bool canBuy() const;

  private:
    std::vector<Target> targets;
    int rareFreq = 0;
    int diaNum = 0;
    Foods::Stuff vegetable;
};

}  // namespace dov
