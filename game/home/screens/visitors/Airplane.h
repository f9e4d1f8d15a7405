#pragma once

#include "game/home/screens/HomeObject.h"
#include "game/ui/TouchableSprite.h"

namespace dov {

/// The airplane in the sky of the home, once the places overseas are open. A tap makes it climb. If it is
/// held for a second, it flies a loop and leaves an item that the dog fetches next.
class Airplane : public Made<Airplane, TouchableSprite>, public HomeObject {
  public:
    bool init() { return Sprite::init("images/home_airplane.png"); }

    bool onTouchBegan(const Touch& touch) override;
    /// A long press continues when the finger moves.
    void onTouchMoved(const Touch&) override {}
    void onTouchEnded(const Touch& touch) override;

  private:
    void startAddSmoke();
    void addSmoke();
    void startRotate();

    int64_t pressStartTime = 0;  // microseconds
};

}  // namespace dov
