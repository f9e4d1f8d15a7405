#pragma once

#include "game/hunt/screens/Vidazo.h"

namespace dov {

/// The rare visitor at places abroad.
class VidazoWorld final : public Made<VidazoWorld, Vidazo> {
  public:
    bool init() { return SACBase::init("animation/sac/vidazo_world.sam", "json/swf/character_1005.json"); }
};

}  // namespace dov
