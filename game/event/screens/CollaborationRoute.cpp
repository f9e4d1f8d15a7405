/*
 * Leads into the crossover event: to the story if it still has to be shown, else to the exam stage
 * of a running challenge, else to the list of exams.
 */
#include "game/arena/CollaborationCookingArenaManager.h"
#include "game/event/CollaborationManager.h"
#include "game/ui/Routes.h"
#include "game/ui/SceneChange.h"

namespace dov {

void CollaborationManager::moveCollaboCookingScene() {
    const bool isRunning = CollaborationCookingArenaManager::getInstance()->inChallenge();
    // Picks the route only; its scene isn't built when the story goes first.
    const auto exams = isRunning ? routes::crossoverExamStage : routes::crossoverExams;
    const ref<Scene> next = needShowCollaboEvent() ? routes::crossoverStory() : exams();
    fadeTo(next, 0.2f);
}

}  // namespace dov
