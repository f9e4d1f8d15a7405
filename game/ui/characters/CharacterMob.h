#pragma once

#include "game/ui/characters/SACBase.h"

namespace dov {

/// One of five guests who have no story of their own. Numbers above 5 look like the first.
class CharacterMob : public Made<CharacterMob, SACBase> {
  public:
    bool init(int number);
};

}  // namespace dov
