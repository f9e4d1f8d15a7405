#pragma once

#include "game/ui/BadgeSprite.h"

namespace dov {

/// The badge with the number of main and spot orders whose foods are in stock. Events of the restaurant
/// update it.
class MissionBadgeSprite final : public Made<MissionBadgeSprite, BadgeSprite> {
  public:
    bool init();
    void setMissionNum();
};

}  // namespace dov
