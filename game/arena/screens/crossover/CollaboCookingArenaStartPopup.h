#pragma once

#include "game/arena/CollaborationCookingArenaManager.h"
#include "game/arena/screens/CookingArenaStartPopup.h"
#include "game/ui/Routes.h"

namespace dov {

/// Asks whether to take a crossover exam, and starts it.
class CollaboCookingArenaStartPopup final
    : public Made<CollaboCookingArenaStartPopup, CookingArenaStartPopup> {
  private:
    ChefExams& exams() const override { return *CollaborationCookingArenaManager::getInstance(); }
    ref<Scene> stageScene() const override { return routes::crossoverExamStage(); }
};

}  // namespace dov
