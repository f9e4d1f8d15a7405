#pragma once

#include "engine/graphics/NineSlice.h"

namespace dov {

class Trap;

/// The facts of the installed trap: its name and level, its odds and the animals that it catches most often.
class TrapStatusPanel final : public Made<TrapStatusPanel, NineSlice> {
  public:
    /// Empty without a trap.
    bool init(const Trap* trap);

  private:
    void addTargets(const Trap& trap);
    void addLevel(int level);
};

}  // namespace dov
