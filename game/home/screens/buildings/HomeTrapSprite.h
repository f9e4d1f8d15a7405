#pragma once

#include "game/home/screens/buildings/HomeBuilding.h"

namespace dov {

class HomePosition;

/// The way to the traps. It calls for a look when the installed trap is due for one.
class HomeTrapSprite : public Made<HomeTrapSprite, HomeBuilding> {
  public:
    bool init(const HomePosition& places);

  private:
    void enter() override;
};

}  // namespace dov
