/*
 * Chooses one of the clock talks from the manager's status, fades to it and records it once the
 * scene is set up.
 */
#include "game/event/screens/talks/IllegalEventScene.h"

#include "game/app/CrashlyticsUtils.h"
#include "game/app/LocalizedString.h"
#include "game/event/IllegalManager.h"
#include "game/ui/Routes.h"
#include "game/ui/SceneChange.h"

namespace dov {

ref<Scene> routes::clockStory(int kind) { return Scene::with<IllegalEventScene>(kind); }

void IllegalManager::moveToIllegalScene() {
    // Two statuses share a talk: 3 gives 4 / 2 = 2, and 4 gives 5 / 2 = 2 as well. When no talk is
    // due, the first one is shown.
    const int talk = shouldShowIllegalEvent() ? (getStatus() + 1) / 2 : 1;
    fadeTo(routes::clockStory(talk), 0.5f);
}

IllegalEventScene::IllegalEventScene() { CrashlyticsUtils::logClassName(this); }

bool IllegalEventScene::init(int talk) {
    const std::string title = LocalizedString("illegal_event_scene_title", "この世界のタブー");
    if (!EventTalkScene::init("illegal_event_text_data.json", talk, title, Mood::ominous)) return false;
    IllegalManager::didShowIllegalEvent(talk);
    return true;
}

}  // namespace dov
