/*
 * Introduces the dia trader by handing talk 1 of his text table, a title and an ominous mood to
 * the shared talk scene.
 */
#include "game/event/screens/talks/DiaExchangeEventScene.h"

#include "game/app/CrashlyticsUtils.h"
#include "game/app/LocalizedString.h"
#include "game/ui/Routes.h"

namespace dov {

ref<Scene> routes::diaTraderStory() { return Scene::with<DiaExchangeEventScene>(); }

DiaExchangeEventScene::DiaExchangeEventScene() { CrashlyticsUtils::logClassName(this); }

bool DiaExchangeEventScene::init() {
    // Set ahead of the base `init`, so the flag already holds while the scene is built.
    setChangeCostume(true);
    return EventTalkScene::init("dia_exchange_event_text_data.json", 1,
                                LocalizedString("dia_exchange_event_scene_title", "カタギさん登場"),
                                Mood::ominous);
}

}  // namespace dov
