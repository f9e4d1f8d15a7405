#pragma once

#include "game/home/screens/buildings/HomeBuilding.h"

namespace dov {

class HomePosition;

/// The hall of the hunter exams.
class HomeArenaSprite : public Made<HomeArenaSprite, HomeBuilding> {
  public:
    bool init(const HomePosition& places);

  private:
    void enter() override;
};

}  // namespace dov
