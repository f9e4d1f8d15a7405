#pragma once

#include "game/ui/characters/SACBase.h"

namespace dov {

/// The chef whom the player is, in the common outfit or in the costume that is worn now.
class Character : public Made<Character, SACBase> {
  public:
    bool init(bool costume);
};

}  // namespace dov
