#pragma once

#include "game/restaurant/CookingGenre.h"
#include "game/ui/PopupBaseLayer.h"

namespace dov {

class PagedGrid;
class Stove;

/// What to cook on a free stove: the player's recipes of its genre, the highest id first, four to a page. It
/// remembers the page of each genre until the player leaves the kitchen.
class RecipePopup final : public Made<RecipePopup, PopupBaseLayer> {
  public:
    bool init(Stove& stove);
    void closeAlert() override;

  private:
    CookingGenre genre = CookingGenre::boil;
    PagedGrid* pages = nullptr;
};

}  // namespace dov
