#pragma once

#include "engine/base/Format.h"
#include "game/ui/characters/SACBase.h"

namespace dov {

/// The installed trap. When the player checks it, its animation plays the sections from "check_start" on, and
/// their lengths set the pace of the scene.
class TrapItem final : public Made<TrapItem, SACBase> {
  public:
    bool init(int trapId) {
        if (!SACBase::init(format("animation/sac/trap_%d.sam", trapId))) return false;
        playSection("wait", true);
        return true;
    }
};

}  // namespace dov
