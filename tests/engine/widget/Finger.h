#pragma once

#include "engine/event/InputRouter.h"
#include "tests/support/GameTest.h"

namespace dov {

/// A fixture that presses, moves and lifts a finger step by step, so a test can look in between.
class FingerFixture : public GameTest {
  protected:
    ~FingerFixture() override { input().cancelTouches(); }

    void tapAt(float x, float y) { tap(Vec2{x, y}); }
    void press(Vec2 at) { input().touchBegan(0, finger = at); }
    void move(Vec2 way, int frames = 1) {
        for (int i = 0; i < frames; ++i) {
            input().touchMoved(0, finger += way / static_cast<float>(frames));
            frame();
        }
    }
    void lift() { input().touchEnded(0, finger); }
    /// Waits long enough for any list to stop gliding and spring back.
    void rest() { wait(4); }

    static InputRouter& input() { return InputRouter::get(); }

  private:
    Vec2 finger;
};

}  // namespace dov
