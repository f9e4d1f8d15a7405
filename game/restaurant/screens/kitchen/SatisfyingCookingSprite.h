#pragma once

#include "game/ui/characters/SACBase.h"

namespace dov {

/// The cheer above a stove from which the player gets two dishes instead of one. It plays once and removes
/// itself.
class SatisfyingCookingSprite final : public Made<SatisfyingCookingSprite, SACBase> {
  public:
    bool init() { return SACBase::init("animation/sac/satisfying_cooking.sam"); }
    void startAnimation() {
        playSection("start", [this] { run(sequence(delay(0.5f), fadeOut(0.5f), removeSelf())); });
    }
};

}  // namespace dov
