#pragma once

#include "game/ui/characters/SACBase.h"

namespace dov {

/// The animation of a rock that the dog smashes. The rock breaks in the section "break".
class RockBreaking final : public Made<RockBreaking, SACBase> {
  public:
    bool init() {
        if (!SACBase::init("animation/sac/game_stone.sam")) return false;
        playSection("wait", true);
        return true;
    }
};

}  // namespace dov
