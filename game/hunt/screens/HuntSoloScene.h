/*
 * Fixes the member type as solo and chooses the path through HuntScene's steps. Once the bush has
 * stopped rustling, the outcome given to createScene picks success, the rare visitor or failure,
 * and each tap runs the step that waits.
 */
#pragma once

#include "game/hunt/screens/HuntScene.h"

namespace dov {

class HuntSoloScene final : public Made<HuntSoloScene, HuntScene> {
  public:
    static ref<Scene> createScene(int mapId, HuntEventType outcome) {
        return Scene::with<HuntSoloScene>(mapId, outcome);
    }
    bool init(int mapId, HuntEventType outcome) {
        return HuntScene::init(mapId, outcome, HuntEventManager::solo);
    }

  protected:
    void onProcBtnPressed() override { proceed(); }
    void afterShowedTarget() override { showSelectText(); }
    void decideHuntResult() override {
        switch (eventType) {
            case HuntEventManager::hunting:
            case HuntEventManager::bigHunting:
                return successAnimation();
            case HuntEventManager::rareEvent:
                return rareEventAnimation();
            // An outcome not named above counts as a failure.
            default:
                return failedAnimation();
        }
    }
};

}  // namespace dov
