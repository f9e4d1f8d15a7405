#pragma once

#include "game/ui/characters/SACBase.h"

namespace dov {

/// The rare visitor, who brings each place's recipe on his first visit there, and food from then on.
class Vidazo : public Made<Vidazo, SACBase> {
  public:
    bool init() { return SACBase::init("animation/sac/vidazo.sam", "json/swf/character_1003.json"); }
    void angryMotion() {
        playSection("bad", [this] { playSection("wait", true); });
    }
};

}  // namespace dov
