#pragma once

#include "engine/base/Format.h"
#include "game/ui/characters/SACBase.h"

namespace dov {

/// The animation of an animal being caught, with the sections "start" and "event1" to "event3".
class HuntCutin final : public Made<HuntCutin, SACBase> {
  public:
    bool init(int targetId) { return SACBase::init(format("animation/sac/huntcutin_%d.sam", targetId)); }
};

}  // namespace dov
