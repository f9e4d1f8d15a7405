/*
 * Plays talk 1 of the crossover table in front of its own background, then records the talk as
 * shown and moves on to the exams.
 */
#include "game/event/screens/talks/CollaboEventScene.h"

#include "engine/graphics/Sprite.h"
#include "game/app/CrashlyticsUtils.h"
#include "game/event/CollaborationManager.h"
#include "game/ui/Routes.h"
#include "game/ui/SceneChange.h"

namespace dov {

ref<Scene> routes::crossoverStory() { return Scene::with<CollaboEventScene>(); }

CollaboEventScene::CollaboEventScene() { CrashlyticsUtils::logClassName(this); }

bool CollaboEventScene::init() {
    if (!EventTalkScene::init("collabo_event_text_data.json", 1, "サルベンコル", Mood::cheerful))
        return false;
    background->setPicture("images/illust_bg_talk_mission.png");
    return true;
}

void CollaboEventScene::endEvent() {
    // Recorded at the end, so a talk that never gets this far doesn't count as shown.
    CollaborationManager::getInstance()->didShowCollaboEvent();
    circleTo(routes::crossoverExams(), 2.0f);
}

}  // namespace dov
