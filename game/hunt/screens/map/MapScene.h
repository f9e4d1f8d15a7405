#pragma once

#include "game/ui/BaseScene.h"

namespace dov {

/// The world map, on which the player picks where to hunt. Its footer shows the remaining hunt points and
/// when the next one comes back.
class MapScene final : public Made<MapScene, BaseScene> {
  public:
    MapScene();
    bool init();

  protected:
    void backKey() override { backToHome(); }

  private:
    void addFooter();
    static void backToHome();
};

}  // namespace dov
