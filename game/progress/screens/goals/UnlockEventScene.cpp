/*
 * Opens the talk for the goal that was unlocked last. The route reads its id from UserData at the
 * moment it is called, so the unlock has to be stored before that.
 */
#include "game/progress/screens/goals/UnlockEventScene.h"

#include "engine/base/Format.h"
#include "engine/graphics/Sprite.h"
#include "game/app/CrashlyticsUtils.h"
#include "game/app/LocalizedString.h"
#include "game/core/UserData.h"
#include "game/ui/Routes.h"

namespace dov {

ref<Scene> routes::unlockEvent() {
    return Scene::with<UnlockEventScene>(UserData::getInstance()->getLastUnlockedId());
}

UnlockEventScene::UnlockEventScene() { CrashlyticsUtils::logClassName(this); }

bool UnlockEventScene::init(int goalId) {
    if (!TalkBaseScene::init("unlock_event_text_data.json", homeStage, goalId)) return false;
    setChangeCostume(true);
    setTitle(LocalizedString("unlock_event_scene", "目標達成！！"));
    // The picture is numbered one below the goal: goal 5 loads images/illust_bg_talk_home_4.png.
    background->setPicture(format("images/illust_bg_talk_home_%d.png", goalId - 1));
    return true;
}

}  // namespace dov
