#pragma once

#include <vector>

#include "game/restaurant/CookingGenre.h"
#include "game/restaurant/screens/TabChild.h"

namespace dov {

class Foods;
class PagedGrid;
class Stove;

/// The cooking tab: the stoves of one genre, three to a page, where dishes are started and collected and one
/// more stove can be bought.
class CookingScene final : public Made<CookingScene, TabChild> {
  public:
    CookingScene();
    bool init();
    void onEnterTransitionDidFinish() override;

  private:
    void addKitchen();
    void setStoves();
    void checkAndMovePagenationArrow();

    void stoveTapped(Stove& stove);
    void startCooking(Foods& dish);
    void showExpandPopup();
    void satisfyingCooking();

    PagedGrid* stovePages = nullptr;
    std::vector<Stove*> stoves;
    CookingGenre genre = CookingGenre::boil;
    int selectedStoveId = 0;
};

}  // namespace dov
