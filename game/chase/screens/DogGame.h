#pragma once

#include "game/chase/screens/ChaseObjectBase.h"
#include "game/ui/characters/SACBase.h"

namespace dov {

/// The dog that runs the chase, in its current costume.
class DogGame final : public Made<DogGame, SACBase>, public ChaseObjectBase {
  public:
    bool init();
    /// Shows "!!!" when one of the dog's powers got it past an obstacle.
    void showBreakRockNotif();
};

}  // namespace dov
