#pragma once

#include "game/restaurant/CookingGenre.h"
#include "game/ui/BadgeSprite.h"

namespace dov {

/// The badge that counts the finished dishes of one genre, or of all, and updates itself.
class CookingBadgeSprite : public Made<CookingBadgeSprite, BadgeSprite> {
  public:
    bool init(CookingGenre genre);
    void setCookingNum(CookingGenre genre);
};

}  // namespace dov
