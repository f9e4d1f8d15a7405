#pragma once

#include "game/ui/characters/SACBase.h"

namespace dov {

/// The rock that takes the place of one that the dog smashes. Its section "break" is the smashing.
class RockBreaking final : public Made<RockBreaking, SACBase> {
  public:
    bool init() {
        if (!SACBase::init("animation/sac/game_stone.sam")) return false;
        playSection("wait", true);
        return true;
    }
};

}  // namespace dov
