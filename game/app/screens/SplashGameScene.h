#pragma once

#include <vector>

#include "engine/scene/Layer.h"
#include "engine/scene/Scene.h"

namespace dov {

class Label;
class Sprite;

/// The hidden minigame of the splash screen: the player taps to jump over crows. After ten crows, the dog
/// will fetch a special item.
class SplashGameScene : public Made<SplashGameScene, Layer> {
  public:
    bool init();
    void update(float seconds) override;
    ~SplashGameScene() override;

  private:
    enum class State { running, jumping, over, cleared };

    void makeWorld();
    void makeScore();
    void runOnTheSpot();
    void jump();
    void showCrow();
    void showRock();
    bool checkColliding(const Sprite& crow) const;
    void scoreUp();
    void gameOver();
    void gameClear();
    void finish(State end, const char* sound, const char* words);
    void showRetryMenu();

    Sprite* characterSprite = nullptr;
    std::vector<Sprite*> floorSprites;
    std::vector<Sprite*> crowSprites;
    std::vector<Sprite*> rockSprites;
    Layer* scoreLayer = nullptr;
    Label* scoreLabel = nullptr;
    State gameState = State::running;
    int score = 0;
};

}  // namespace dov
