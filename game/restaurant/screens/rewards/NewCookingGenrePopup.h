#pragma once

#include "game/restaurant/CookingGenre.h"
#include "game/ui/PopupBaseLayer.h"

namespace dov {

/// Introduces a cooking genre in the kitchen, once the player has a recipe for it. Boiling, the first genre,
/// has no popup.
class NewCookingGenrePopup final : public Made<NewCookingGenrePopup, PopupBaseLayer> {
  public:
    bool init(CookingGenre genre);
};

}  // namespace dov
