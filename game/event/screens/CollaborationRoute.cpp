#include "engine/scene/Director.h"
#include "engine/scene/FadeTransition.h"
#include "game/arena/CollaborationCookingArenaManager.h"
#include "game/event/CollaborationManager.h"
#include "game/ui/Routes.h"

namespace dov {

void CollaborationManager::moveCollaboCookingScene() {
    const bool isRunning = CollaborationCookingArenaManager::getInstance()->inChallenge();
    const auto exams = isRunning ? routes::crossoverExamStage : routes::crossoverExams;
    const ref<Scene> next = needShowCollaboEvent() ? routes::crossoverStory() : exams();
    director().replaceScene(FadeTransition::create(0.2f, next));
}

}  // namespace dov
