#pragma once

#include "game/ui/characters/SACBase.h"

namespace dov {

/// The rare guest of the sky. At a tap it beams up a cow, and leaves something for the dog's next fetch.
class UFO : public Made<UFO, SACBase> {
  public:
    bool init();
    void onTouchEnded(const Touch& touch) override;

  private:
    void beamUpCow();

    bool hasBeamed = false;
};

}  // namespace dov
