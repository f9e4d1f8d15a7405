#pragma once

#include "game/ui/BadgeSprite.h"

namespace dov {

/// The badge that counts the orders that can be served, and recounts whenever the restaurant's stock changes.
class MissionBadgeSprite final : public Made<MissionBadgeSprite, BadgeSprite> {
  public:
    bool init();
    void setMissionNum();
};

}  // namespace dov
