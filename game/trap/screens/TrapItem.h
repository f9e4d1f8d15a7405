#pragma once

#include "engine/base/Format.h"
#include "game/ui/characters/SACBase.h"

namespace dov {

/// The installed trap. The steps of a check last as long as the animation sections from "check_start" on.
class TrapItem final : public Made<TrapItem, SACBase> {
  public:
    bool init(int trapId) {
        if (!SACBase::init(format("animation/sac/trap_%d.sam", trapId))) return false;
        playSection("wait", true);
        return true;
    }
};

}  // namespace dov
