/*
 * Introduces the vegetable trader with talk 1 of the trader's own text table, run by the shared
 * talk scene in a cheerful mood.
 */
#include "game/event/screens/talks/FoodExchangeEventScene.h"

#include "game/app/CrashlyticsUtils.h"
#include "game/app/LocalizedString.h"
#include "game/ui/Routes.h"

namespace dov {

ref<Scene> routes::foodTraderStory() { return Scene::with<FoodExchangeEventScene>(); }

FoodExchangeEventScene::FoodExchangeEventScene() { CrashlyticsUtils::logClassName(this); }

bool FoodExchangeEventScene::init() {
    // The base `init` builds the scene, so the flag has to be set before it.
    setChangeCostume(true);
    return EventTalkScene::init("food_exchange_event_text_data.json", 1,
                                LocalizedString("food_exchange_event_scene_title", "ベジまご登場"),
                                Mood::cheerful);
}

}  // namespace dov
