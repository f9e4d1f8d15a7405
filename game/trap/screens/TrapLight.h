#pragma once

#include "game/app/SoundManager.h"
#include "game/ui/characters/SACBase.h"

namespace dov {

/// The light that breaks out of an opened trap with its section "start". The node plays its sound when it is
/// created.
class TrapLight final : public Made<TrapLight, SACBase> {
  public:
    bool init() {
        if (!SACBase::init("animation/sac/trap_light.sam")) return false;
        playSection("wait", true);
        SoundManager::playSETrapLight(false);
        return true;
    }
};

}  // namespace dov
