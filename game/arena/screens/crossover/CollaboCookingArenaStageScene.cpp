/*
 * Fits the shared stage scene to the crossover exams. The route decides whether the stage can be
 * opened at all, init hands the manager and a background to the base class, and the overrides
 * supply the popups and the scene to go back to.
 */
#include "game/arena/screens/crossover/CollaboCookingArenaStageScene.h"

#include "game/arena/CollaborationCookingArenaManager.h"
#include "game/arena/screens/crossover/CollaboCookingArenaHowToGetPopup.h"
#include "game/arena/screens/crossover/CollaboCookingArenaSuccessPopup.h"
#include "game/ui/Routes.h"

namespace dov {

// Callers need not check for a running exam: without one, they get the hall of exams in place of
// the stage.
ref<Scene> routes::crossoverExamStage() {
    ChefExams& exams = *CollaborationCookingArenaManager::getInstance();
    if (exams.getCurrentArena()) return Scene::with<CollaboCookingArenaStageScene>();
    exams.finishChallenge();  // the tables no longer have this exam; it would block the others for ever
    return crossoverExams();
}

bool CollaboCookingArenaStageScene::init() {
    return CookingArenaStageScene::init(*CollaborationCookingArenaManager::getInstance(),
                                        "images/limited/sarvenkol_cookingtest_detail_bg.png");
}

void CollaboCookingArenaStageScene::showHowToGetCutin() {
    CollaboCookingArenaHowToGetPopup::create()->show();
}

void CollaboCookingArenaStageScene::showSuccessPopup(bool isFirstClear) {
    // The stage is left from the popup's callback, so the certificate comes first.
    CollaboCookingArenaSuccessPopup::create(*exam, isFirstClear)->show([this] { backToArenaScene(); });
}

ref<Scene> CollaboCookingArenaStageScene::arenaScene() const { return routes::crossoverExams(); }

}  // namespace dov
