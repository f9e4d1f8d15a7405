/*
 * Supplies the crossover campaign's recipes popup, certificate and way back to the shared stage
 * scene, which does the rest.
 */
#pragma once

#include "game/arena/screens/CookingArenaStageScene.h"

namespace dov {

class CollaboCookingArenaStageScene final
    : public Made<CollaboCookingArenaStageScene, CookingArenaStageScene> {
  public:
    bool init();

  private:
    void showHowToGetCutin() override;
    void showSuccessPopup(bool isFirstClear) override;
    ref<Scene> arenaScene() const override;
};

}  // namespace dov
