#pragma once

#include "engine/scene/Layer.h"
#include "engine/scene/Scene.h"

namespace dov {

class Sprite;

/// The splash screen: on Android the game's logo, then a note about hunting laws, then the title screen.
/// Three taps on the pheasant open a hidden minigame instead.
class SplashScene : public Made<SplashScene, Layer> {
  public:
    /// Starts to decode the largest pictures.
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
