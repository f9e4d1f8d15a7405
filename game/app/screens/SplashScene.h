#pragma once

#include "engine/scene/Layer.h"
#include "engine/scene/Scene.h"

namespace dov {

class Sprite;

/// The first picture: the maker's logo, then a word on hunting by the law, then the title. Three taps on the
/// pheasant lead to a hidden game instead.
class SplashScene : public Made<SplashScene, Layer> {
  public:
    /// Begins to decode its largest pictures.
    static void preload();

    SplashScene();
    bool init();

  private:
    void showLogo();
    void showCaution();
    void setScheduleForMoveTop();
    void tapPheasant();
    void startMinigameAnimation();

    Sprite* pheasantSprite = nullptr;
    int tapCount = 0;
    bool isMinigameStarted = false;
};

}  // namespace dov
