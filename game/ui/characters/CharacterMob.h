#pragma once

#include "game/ui/characters/SACBase.h"

namespace dov {

/// One of the five guests without a story. Higher numbers look like the first.
class CharacterMob : public Made<CharacterMob, SACBase> {
  public:
    bool init(int number);
};

}  // namespace dov
