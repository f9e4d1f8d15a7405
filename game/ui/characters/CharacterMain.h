#pragma once

#include "game/ui/characters/SACBase.h"

namespace dov {

/// A character of the stories, by number.
class CharacterMain : public Made<CharacterMain, SACBase> {
  public:
    bool init(int number);
};

}  // namespace dov
