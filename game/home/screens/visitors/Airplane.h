#pragma once

#include "game/home/screens/HomeObject.h"
#include "game/ui/TouchableSprite.h"

namespace dov {

/// The airplane in the sky of the home. A tap makes it climb. After a long press it flies a loop and leaves
/// an item for the dog to fetch.
class Airplane : public Made<Airplane, TouchableSprite>, public HomeObject {
  public:
    bool init() { return Sprite::init("images/home_airplane.png"); }

    bool onTouchBegan(const Touch& touch) override;
    void onTouchMoved(const Touch&) override {}
    void onTouchEnded(const Touch& touch) override;

  private:
    void startAddSmoke();
    void addSmoke();
    void startRotate();

    int64_t pressStartTime = 0;  // microseconds
};

}  // namespace dov
