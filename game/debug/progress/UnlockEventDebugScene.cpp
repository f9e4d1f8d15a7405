/*
 * Lists the restaurant goals by id. A tap replaces this scene with the goal's UnlockEventScene;
 * the stored progress is not changed here.
 */
#include "game/debug/progress/UnlockEventDebugScene.h"

#include "game/progress/UnlockManager.h"
#include "game/progress/screens/goals/UnlockEventScene.h"

namespace dov {

bool UnlockEventDebugScene::init() {
    return DebugListScene::init(
        rowsOf(UnlockManager::getAllResources(), [](const UnlockManager::UnlockData& goal) {
            // The scene is created at the tap, so building the list creates none of them.
            const auto play = [id = goal.id] { director().replaceScene(Scene::with<UnlockEventScene>(id)); };
            return DebugRow{format("unlock id: %d", goal.id), play};
        }));
}

}  // namespace dov
