#pragma once

#include "game/ui/characters/SACBase.h"

namespace dov {

/// The player's dog, without a costume or in the current one.
class Dog : public Made<Dog, SACBase> {
  public:
    bool init(bool costume);
    /// Runs by `distance` to the side (negative: to the left) in little hops. The dog then keeps running on
    /// the spot until `arrived` starts another section.
    void runAnimation(std::function<void()> arrived, float duration, float distance);
};

}  // namespace dov
