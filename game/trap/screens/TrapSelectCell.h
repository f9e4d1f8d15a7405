#pragma once

#include "engine/graphics/NineSlice.h"

namespace dov {

class Trap;

/// One of the player's traps in the list to choose from: its level, its odds and what it catches.
class TrapSelectCell final : public Made<TrapSelectCell, NineSlice> {
  public:
    bool init(int trapId);
    /// Adds a button that installs the trap. TrapSelectScene doesn't need it: there the whole row can be
    /// tapped.
    void setButton();

  private:
    bool isInstalled() const;
    void addLevel();
    void addOdds();
    void addTargets();

    const Trap* trap = nullptr;
};

}  // namespace dov
