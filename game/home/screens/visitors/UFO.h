#pragma once

#include "game/ui/characters/SACBase.h"

namespace dov {

/// A rare visitor in the sky. At a tap it beams up a cow, and leaves an item for the dog unless one is still
/// waiting.
class UFO : public Made<UFO, SACBase> {
  public:
    bool init();
    void onTouchEnded(const Touch& touch) override;

  private:
    void beamUpCow();

    bool hasBeamed = false;
};

}  // namespace dov
