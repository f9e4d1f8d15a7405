#pragma once

#include "game/ui/characters/SACBase.h"

namespace dov {

/// The chef at the butcher's block.
class CharacterSlaughter : public Made<CharacterSlaughter, SACBase> {
  public:
    bool init() {
        return SACBase::init("animation/sac/character_slaughter.sam",
                             "json/swf/character_1001_slaughter.json");
    }
};

}  // namespace dov
