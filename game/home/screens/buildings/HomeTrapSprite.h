#pragma once

#include "game/home/screens/buildings/HomeBuilding.h"

namespace dov {

class HomePosition;

/// The building that leads to the traps. A "CHECK" bubble is shown when it is time to check the installed
/// trap.
class HomeTrapSprite : public Made<HomeTrapSprite, HomeBuilding> {
  public:
    bool init(const HomePosition& places);

  private:
    void enter() override;
};

}  // namespace dov
