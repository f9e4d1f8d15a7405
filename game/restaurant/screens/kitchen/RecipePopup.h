#pragma once

#include "game/restaurant/CookingGenre.h"
#include "game/ui/PopupBaseLayer.h"

namespace dov {

class PagedGrid;
class Stove;

/// What to cook on a free stove: the player's recipes of its genre, the highest id first, four to a page. It
/// opens on the page where it was left, and closes when a dish is started.
class RecipePopup final : public Made<RecipePopup, PopupBaseLayer> {
  public:
    bool init(Stove& stove);
    void closeAlert() override;

  private:
    CookingGenre genre = CookingGenre::boil;
    PagedGrid* pages = nullptr;
};

}  // namespace dov
