/*
 * Plays the talk that belongs to an order. init picks the script by the type of order and the talk
 * by its id, and TalkBaseScene runs it. At its end, endEvent opens the restaurant on the mission
 * tab.
 */
#include "game/mission/screens/MissionStoryScene.h"

#include "engine/graphics/Sprite.h"
#include "game/app/CrashlyticsUtils.h"
#include "game/app/SoundManager.h"
#include "game/ui/ExplainOnce.h"
#include "game/ui/Routes.h"
#include "game/ui/SceneChange.h"

namespace dov {

ref<Scene> routes::missionStory(int orderId, bool isExtra) {
    return Scene::with<MissionStoryScene>(
        orderId, isExtra ? MissionManager::extraMission : MissionManager::mainMission);
}

MissionStoryScene::MissionStoryScene() { CrashlyticsUtils::logClassName(this); }

bool MissionStoryScene::init(int orderId, MissionManager::MissionType type) {
    const bool isExtra = type == MissionManager::extraMission;
    // The first time, the client of the extra orders introduces himself instead of talking about the order.
    constexpr int introduction = 0;
    // takeLesson is asked only for an extra order, so a main order can't use up the lesson. If
    // extra order 5 is the first, talk 0 is played; once the lesson is taken, order 5 would get
    // talk 5.
    const int talkId = isExtra && takeLesson(TutorialManager::firstExtraOrder) ? introduction : orderId;
    const char* const script =
        isExtra ? "extra_mission_event_text_data.json" : "mission_event_text_data.json";
    if (!TalkBaseScene::init(script, "json/talk/position_mission.json", talkId)) return false;
    background->setPicture("images/illust_bg_talk_mission.png");

    // The title comes from orderId, not talkId, so it names the order even during the
    // introduction. An unknown id leaves the title unset.
    const MissionBase* order = MissionManager::getMainMission(orderId);
    if (isExtra) order = MissionManager::getExtraMission(orderId);
    if (order) setTitle(order->getName());
    return true;
}

void MissionStoryScene::onEnter() {
    TalkBaseScene::onEnter();
    SoundManager::playSEEntrance(false);
    SoundManager::playBGM("sounds/3_bgm_hunt.mp3", 3, false);
}

void MissionStoryScene::endEvent() { circleTo(routes::restaurant(routes::Tab::mission), 2.f); }

}  // namespace dov
