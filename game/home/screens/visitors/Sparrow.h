/*
 * Loads the sparrow's animation and loops its waiting section; a failed load makes `init` fail.
 */
#pragma once

#include "game/ui/characters/SACBase.h"

namespace dov {

class Sparrow : public Made<Sparrow, SACBase> {
  public:
    bool init() {
        if (!SACBase::init("animation/sac/Bird_sparrow.sam")) return false;
        playSection("wait", true);
        return true;
    }
};

}  // namespace dov
