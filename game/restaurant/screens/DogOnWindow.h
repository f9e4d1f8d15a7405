#pragma once

#include "game/ui/characters/SACBase.h"

namespace dov {

/// The dog who looks in at a window.
class DogOnWindow : public Made<DogOnWindow, SACBase> {
  public:
    bool init() {
        if (!SACBase::init("animation/sac/Dog_cooking.sam")) return false;
        playSection("wait", true);
        return true;
    }
};

}  // namespace dov
