#pragma once

#include "game/arena/CollaborationCookingArenaManager.h"
#include "game/arena/screens/CookingArenaHowToGetCutin.h"

namespace dov {

/// The recipes for the running crossover exam.
class CollaboCookingArenaHowToGetPopup final
    : public Made<CollaboCookingArenaHowToGetPopup, CookingArenaHowToGetCutin> {
  public:
    bool init() { return CookingArenaHowToGetCutin::init(*CollaborationCookingArenaManager::getInstance()); }
};

}  // namespace dov
