#include "engine/scene/Director.h"
#include "engine/scene/FadeTransition.h"
#include "game/event/CollaborationManager.h"
#include "game/ui/Routes.h"

namespace dov {

void CollaborationManager::moveCollaboCookingScene() {
    // PENDING(exams): after the talk, a running exam opens at routes::crossoverExamStage.
    const ref<Scene> next = needShowCollaboEvent() ? routes::crossoverStory() : routes::crossoverExams();
    director().replaceScene(FadeTransition::create(0.2f, next));
}

}  // namespace dov
