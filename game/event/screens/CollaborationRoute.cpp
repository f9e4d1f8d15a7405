#include "engine/scene/Director.h"
#include "engine/scene/FadeTransition.h"
#include "game/event/CollaborationManager.h"
#include "game/ui/Routes.h"

namespace dov {

void CollaborationManager::moveCollaboCookingScene() {
    // PENDING(event): first the talk that introduces the campaign, and a running exam opens at its stage.
    director().replaceScene(FadeTransition::create(0.2f, routes::crossoverExams()));
}

}  // namespace dov
