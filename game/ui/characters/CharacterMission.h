#pragma once

#include "game/ui/characters/SACBase.h"

namespace dov {

/// The chef who serves a dish to a guest.
class CharacterMission : public Made<CharacterMission, SACBase> {
  public:
    bool init(int dish);
    /// The dish hops out of a cloud of smoke, whatever the movement's length; the call follows at its end.
    void startServeAnimation(std::function<void()> served);

  private:
    void showSmoke();
    void showDish();

    int foodId = 0;
};

}  // namespace dov
