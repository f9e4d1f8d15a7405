#pragma once

#include "engine/graphics/NineSlice.h"

namespace dov {

class Trap;

/// One of the player's traps in the list to choose from: its level, its odds and what it catches.
class TrapSelectCell final : public Made<TrapSelectCell, NineSlice> {
  public:
    bool init(int trapId);
    /// A button that installs it, for a list whose rows take no taps themselves.
    void setButton();

  private:
    bool isInstalled() const;
    void addLevel();
    void addOdds();
    void addTargets();

    const Trap* trap = nullptr;
};

}  // namespace dov
