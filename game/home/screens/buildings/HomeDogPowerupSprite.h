#pragma once

#include "game/home/screens/buildings/HomeBuilding.h"

namespace dov {

class HomePosition;

/// The doghouse, where the dog's powers are bought.
class HomeDogPowerupSprite : public Made<HomeDogPowerupSprite, HomeBuilding> {
  public:
    bool init(const HomePosition& places);
    bool leadsAway() const override { return false; }

  private:
    void enter() override;
};

}  // namespace dov
