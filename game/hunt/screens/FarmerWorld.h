#pragma once

#include "game/hunt/screens/Farmer.h"

namespace dov {

/// The farmer at places abroad.
class FarmerWorld final : public Made<FarmerWorld, Farmer> {
  public:
    bool init() { return SACBase::init("animation/sac/farmer_world.sam", "json/swf/character_1006.json"); }
};

}  // namespace dov
