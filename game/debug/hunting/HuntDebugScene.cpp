/*
 * Lists every place that MapManager returns. The outcome is drawn at the tap and not when the row
 * is built, so repeated taps on one place can lead to different hunts.
 */
#include "game/debug/hunting/HuntDebugScene.h"

#include "game/hunt/MapManager.h"
#include "game/hunt/screens/HuntSoloScene.h"
#include "game/ui/SceneChange.h"

namespace dov {

bool HuntDebugScene::init() {
    return DebugListScene::init(
        rowsOf(MapManager::getInstance()->getAllResources(), [](const MapData* place) {
            const auto hunt = [id = place->getId()] {
                const auto outcome = HuntEventManager::getInstance()->getHuntEventRandomly(id);
                circleTo(HuntSoloScene::createScene(id, outcome), 2.5f);
            };
            return DebugRow{format("%d: %s", place->getId(), place->getName()), hunt};
        }));
}

}  // namespace dov
