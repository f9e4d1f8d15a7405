#pragma once

#include "engine/app/Clock.h"
#include "engine/base/Instance.h"
#include "engine/scene/Timers.h"

namespace dov {

/// The game's clock, which stored times are compared with. It is set to the device's time at the start and
/// when the player returns from the background or the store. In between, each tick adds one second.
class TimeManager : public Instance<TimeManager> {
  public:
    void initData();

    int64_t getCurrentTime() const { return currentTime; }
    int64_t getLaunchTime() const { return launchTime; }
    /// Sets the clock to the device's time and sends a request to the time server. The response isn't read,
    /// but the clock is set again when the request ends, successful or not.
    void requestTimestamp();
    /// Sets the clock to the device's time without a request.
    void setToDeviceTime();
    void tick();

  private:
    void askServer();
    void refresh();

    const int64_t launchTime = deviceClock::seconds();
    int64_t currentTime = launchTime;
    Timers timers;
};

/// The time of the game's clock, in seconds since 1970.
inline int64_t gameTime() { return TimeManager::getInstance()->getCurrentTime(); }

}  // namespace dov
