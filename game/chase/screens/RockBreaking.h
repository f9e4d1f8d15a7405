#pragma once

#include "game/ui/characters/SACBase.h"

namespace dov {

/// Replaces a rock that the dog smashes. The section "break" shows how it breaks.
class RockBreaking final : public Made<RockBreaking, SACBase> {
  public:
    bool init() {
        if (!SACBase::init("animation/sac/game_stone.sam")) return false;
        playSection("wait", true);
        return true;
    }
};

}  // namespace dov
