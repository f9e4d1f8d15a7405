#pragma once

#include "game/ui/characters/SACBase.h"

namespace dov {

/// The old farmer who gives away food.
class Farmer : public Made<Farmer, SACBase> {
  public:
    bool init() { return SACBase::init("animation/sac/character_main_5.sam", "json/swf/character_5.json"); }
};

}  // namespace dov
