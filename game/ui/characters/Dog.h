#pragma once

#include "game/ui/characters/SACBase.h"

namespace dov {

/// The player's dog, in its own coat or in the costume that it wears now.
class Dog : public Made<Dog, SACBase> {
  public:
    bool init(bool costume);
    /// Runs that far to the side (negative: to the left) in little hops, as many as the duration needs. It
    /// goes on running on the spot; the call chooses what comes next.
    void runAnimation(std::function<void()> arrived, float duration, float distance);
};

}  // namespace dov
