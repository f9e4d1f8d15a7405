#pragma once

#include "engine/app/Clock.h"
#include "engine/base/Instance.h"
#include "engine/scene/Timers.h"

namespace dov {

/// The clock that every stored time is compared with: set to the device's time when the game starts and when
/// the player returns from the background or the store, and moved on by one second with each tick, however
/// long that took.
class TimeManager : public Instance<TimeManager> {
  public:
    void initData();

    int64_t getCurrentTime() const { return currentTime; }
    int64_t getLaunchTime() const { return launchTime; }
    /// Sets the clock to the device's time and sends a request to the time server. The response isn't read,
    /// but the clock is set again when the request ends, successful or not.
    void requestTimestamp();
    /// Sets the clock to the device's time without a request, after a pause in which it didn't tick.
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
