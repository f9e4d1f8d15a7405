#pragma once

#include "game/ui/characters/SACBase.h"

namespace dov {

/// The word for rustling, which shows up here and there around a trap that is to be checked.
class TrapOnomatope final : public Made<TrapOnomatope, SACBase> {
  public:
    bool init();
    /// It goes on until it is removed.
    void startAnimation();

  private:
    size_t nextPlace = 0;
};

}  // namespace dov
