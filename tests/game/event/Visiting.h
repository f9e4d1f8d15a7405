#pragma once

#include "engine/app/Clock.h"
#include "game/core/TimeManager.h"
#include "tests/support/AtHome.h"
#include "tests/support/ThePlayer.h"

namespace dov::tests {

/// Base of tests for the home's visitors, who come and go by the game's clock.
class Visiting : public AtHome {
  protected:
    static int64_t now() { return TimeManager::getInstance()->getCurrentTime(); }
    /// Moves the clock without running the frames in between.
    void skip(int64_t seconds) {
        deviceClock::hold(now() + seconds);
        TimeManager::getInstance()->requestTimestamp();
        frame();
    }
    /// Taps through a talk until the condition holds.
    bool readsOn(const std::function<bool()>& isFarEnough) {
        for (int taps = 0; taps < 300 && !isFarEnough(); ++taps) {
            robot::tapNow({426, 200});
            wait(0.3);
        }
        return isFarEnough();
    }
};

}  // namespace dov::tests
