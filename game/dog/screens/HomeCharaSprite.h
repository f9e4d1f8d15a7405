#pragma once

#include "game/ui/characters/Character.h"

namespace dov {

class Sprite;

/// The chef in the home. He idles, and sleeps while there are no hunt points if he has a place to rest. When
/// a fever is due he offers the golden bone in a balloon, and a tap makes him throw it.
class HomeCharaSprite : public Made<HomeCharaSprite, Character> {
  public:
    bool init(bool costume);

    void onEnter() override;
    void setFlippedX(bool flipped) override;
    bool onTouchBegan(const Touch& touch) override;
    void onTouchEnded(const Touch& touch) override;

  private:
    enum class State { normal, fever, sleeping };

    void waiting();
    void changeAnimRandomly();
    void sleep(int restLevel);

    void checkFever();
    void setFeverStandBy();
    void placeBalloon();
    void startFever();
    void throwBone();

    State state = State::normal;
    Sprite* balloon = nullptr;
};

}  // namespace dov
