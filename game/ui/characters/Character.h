#pragma once

#include "game/ui/characters/SACBase.h"

namespace dov {

/// The player's chef, in the default outfit or in the current costume.
class Character : public Made<Character, SACBase> {
  public:
    bool init(bool costume);
};

}  // namespace dov
