#pragma once

#include "game/ui/characters/SACBase.h"

namespace dov {

/// The cow that the UFO beams up.
class Cow : public Made<Cow, SACBase> {
  public:
    bool init() {
        if (!SACBase::init("animation/sac/cow.sam")) return false;
        playSection("wait", true);
        return true;
    }
};

}  // namespace dov
