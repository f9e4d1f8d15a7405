#pragma once

#include "game/ui/BadgeSprite.h"

namespace dov {

/// The badge on the hunt button: how many hunt points the player has.
class HuntBadgeSprite : public Made<HuntBadgeSprite, BadgeSprite> {
  public:
    bool init();
    void setHuntPoint();
};

}  // namespace dov
