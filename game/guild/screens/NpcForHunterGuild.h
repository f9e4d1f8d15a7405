#pragma once

#include "game/ui/characters/SACBase.h"

namespace dov {

/// The senior hunter who waits in the home until the player has talked to him, and is a friend from then on.
class NpcForHunterGuild final : public Made<NpcForHunterGuild, SACBase> {
  public:
    bool init();
    bool getCanTap() const { return canTap; }
    void setCanTap(bool on) { canTap = on; }
    void startEvent();

    void onTouchEnded(const Touch& touch) override;

  private:
    bool canTap = true;
};

}  // namespace dov
