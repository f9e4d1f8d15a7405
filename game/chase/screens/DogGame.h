#pragma once

#include "game/chase/screens/ChaseObjectBase.h"
#include "game/ui/characters/SACBase.h"

namespace dov {

/// The dog that runs the chase, in the costume that it wears now.
class DogGame final : public Made<DogGame, SACBase>, public ChaseObjectBase {
  public:
    bool init();
    /// Shows that one of its powers got it past an obstacle.
    void showBreakRockNotif();
};

}  // namespace dov
