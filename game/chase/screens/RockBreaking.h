#pragma once

#include "game/ui/characters/SACBase.h"

namespace dov {

/// An animated rock, which replaces the picture of a rock that the dog smashes. Its section "break" shows the
/// rock falling apart.
class RockBreaking final : public Made<RockBreaking, SACBase> {
  public:
    bool init() {
        if (!SACBase::init("animation/sac/game_stone.sam")) return false;
        playSection("wait", true);
        return true;
    }
};

}  // namespace dov
