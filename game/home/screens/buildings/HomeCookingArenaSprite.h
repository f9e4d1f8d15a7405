#pragma once

#include "game/home/screens/buildings/HomeBuilding.h"

namespace dov {

class HomePosition;

/// The hall of the chef exams. While one is running, a tap leads straight back into it.
class HomeCookingArenaSprite : public Made<HomeCookingArenaSprite, HomeBuilding> {
  public:
    bool init(const HomePosition& places);

  private:
    void enter() override;
};

}  // namespace dov
