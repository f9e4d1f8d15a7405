#pragma once

#include "game/ui/characters/SACBase.h"

namespace dov {

/// The chef who serves a dish.
class CharacterMission : public Made<CharacterMission, SACBase> {
  public:
    bool init(int dish);
    /// The dish appears in a cloud of smoke after a fixed time. The callback runs when the animation ends.
    void startServeAnimation(std::function<void()> served);

  private:
    void showSmoke();
    void showDish();

    int foodId = 0;
};

}  // namespace dov
