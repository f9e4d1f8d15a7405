#pragma once

#include "game/ui/characters/SACBase.h"

namespace dov {

/// The word for rustling, which appears at changing places around a trap that can be checked.
class TrapOnomatope final : public Made<TrapOnomatope, SACBase> {
  public:
    bool init();
    /// The animation runs until the node is removed.
    void startAnimation();

  private:
    size_t nextPlace = 0;
};

}  // namespace dov
