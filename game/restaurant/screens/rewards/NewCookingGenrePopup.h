#pragma once

#include "game/restaurant/CookingGenre.h"
#include "game/ui/PopupBaseLayer.h"

namespace dov {

/// Welcomes a way to cook when the player first has a recipe for it. Boiling, the first, has no welcome.
class NewCookingGenrePopup final : public Made<NewCookingGenrePopup, PopupBaseLayer> {
  public:
    bool init(CookingGenre genre);
};

}  // namespace dov
