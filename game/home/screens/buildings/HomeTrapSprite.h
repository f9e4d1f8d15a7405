#pragma once

#include "game/home/screens/buildings/HomeBuilding.h"

namespace dov {

class HomePosition;

/// The building that leads to the traps. Shows a "CHECK" bubble when the installed trap can be checked.
class HomeTrapSprite : public Made<HomeTrapSprite, HomeBuilding> {
  public:
    bool init(const HomePosition& places);

  private:
    void enter() override;
};

}  // namespace dov
