#pragma once

#include "game/home/screens/buildings/HomeBuilding.h"

namespace dov {

class HomePosition;

/// The restaurant, with the gauge of the dish that is done next. A tap leads into its kitchen.
class HomeRestaurantIcon : public Made<HomeRestaurantIcon, HomeBuilding> {
  public:
    bool init(int homeId, const HomePosition& places);

  private:
    void enter() override;
};

}  // namespace dov
