#pragma once

#include "engine/base/Format.h"
#include "game/ui/characters/SACBase.h"

namespace dov {

/// The installed trap. The lengths of its sections from "check_start" on set the pace of a check.
class TrapItem final : public Made<TrapItem, SACBase> {
  public:
    bool init(int trapId) {
        if (!SACBase::init(format("animation/sac/trap_%d.sam", trapId))) return false;
        playSection("wait", true);
        return true;
    }
};

}  // namespace dov
