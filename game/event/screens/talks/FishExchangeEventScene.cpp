/*
 * Introduces the fish trader by giving the shared talk scene talk 1 of her text table, a title and
 * a cheerful mood.
 */
#include "game/event/screens/talks/FishExchangeEventScene.h"

#include "game/app/CrashlyticsUtils.h"
#include "game/app/LocalizedString.h"
#include "game/ui/Routes.h"

namespace dov {

ref<Scene> routes::fishTraderStory() { return Scene::with<FishExchangeEventScene>(); }

FishExchangeEventScene::FishExchangeEventScene() { CrashlyticsUtils::logClassName(this); }

bool FishExchangeEventScene::init() {
    // Comes before the base `init`, so that the scene is built with the flag in place.
    setChangeCostume(true);
    return EventTalkScene::init("fish_exchange_event_text_data.json", 1,
                                LocalizedString("fish_exchange_event_scene_title", "あまちゃん登場"),
                                Mood::cheerful);
}

}  // namespace dov
