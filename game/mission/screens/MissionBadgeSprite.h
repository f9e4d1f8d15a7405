#pragma once

#include "game/ui/BadgeSprite.h"

namespace dov {

/// The badge with the number of orders that can be served. Events of the restaurant update it.
class MissionBadgeSprite final : public Made<MissionBadgeSprite, BadgeSprite> {
  public:
    bool init();
    void setMissionNum();
};

}  // namespace dov
