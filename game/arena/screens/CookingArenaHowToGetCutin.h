#pragma once

#include "game/ui/HowToGetCutin.h"

namespace dov {

class ChefExams;

/// Shows each dish of the running chef exam: its recipe, how to get the recipe, and whether the player has
/// it.
class CookingArenaHowToGetCutin : public Made<CookingArenaHowToGetCutin, HowToGetCutin> {
  public:
    bool init();

  protected:
    bool init(const ChefExams& exams);
};

}  // namespace dov
