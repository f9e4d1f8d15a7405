#pragma once

#include "engine/app/Clock.h"
#include "engine/base/Instance.h"
#include "engine/scene/Timers.h"

namespace dov {

/// The clock that every stored time is compared with: set to the device's time when the game starts or comes
/// back to the foreground, and moved on by one second with each tick, however long that took.
class TimeManager : public Instance<TimeManager> {
  public:
    void initData();

    int64_t getCurrentTime() const { return currentTime; }
    int64_t getLaunchTime() const { return launchTime; }
    /// Asks the time server, and sets the clock to the device's time when the request has ended, with
    /// whatever result.
    void requestTimestamp();
    void tick();

  private:
    void refresh();

    const int64_t launchTime = deviceClock::seconds();
    int64_t currentTime = launchTime;
    Timers timers;
};

/// The time by that clock, in seconds since 1970.
inline int64_t gameTime() { return TimeManager::getInstance()->getCurrentTime(); }

}  // namespace dov
