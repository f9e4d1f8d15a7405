#pragma once

#include "game/ui/BaseScene.h"

namespace dov {

/// The hub of the game: the restaurant with its garden, from which every road begins.
class HomeScene : public Made<HomeScene, BaseScene> {
  public:
    HomeScene();
    bool init();
    void onEnter() override;

  protected:
    /// Asks before the app is closed.
    void backKey() override;

  private:
    void makePicture();
    void makeButtons();
};

}  // namespace dov
