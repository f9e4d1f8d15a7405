#pragma once

#include "game/ui/BadgeSprite.h"

namespace dov {

/// The badge with the number of orders that can be served. It is updated when the player cooks, sells food or
/// serves an order.
class MissionBadgeSprite final : public Made<MissionBadgeSprite, BadgeSprite> {
  public:
    bool init();
    void setMissionNum();
};

}  // namespace dov
