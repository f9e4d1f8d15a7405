/*
 * Keeps the game's clock, counting seconds between corrections from the device's time. A refresh
 * corrects the clock, checks it against the last logged time and then shortens stored waits.
 * Listeners hear of it last, when clock and waits agree.
 */
#include "game/core/TimeManager.h"

#include "engine/net/Http.h"
#include "game/core/Events.h"
#include "game/core/Hosts.h"
#include "game/core/TimeData.h"
#include "game/core/UserData.h"
#include "game/event/IllegalManager.h"

namespace dov {

void TimeManager::initData() {
    TimeData::getInstance()->setLocalAndServerTimeDiff(0);
    askServer();
    timers.every("tick", 1, [this] { tick(); });
}

void TimeManager::requestTimestamp() {
    refresh();
    askServer();
}

void TimeManager::askServer() {
    http::get(hosts::api + "/timestamp", [](const HttpResponse&) {
        // The manager may be gone when the response arrives.
        if (exists()) getInstance()->refresh();
    });
}

void TimeManager::tick() {
    ++currentTime;
    events::secTick.send();
    UserData::getInstance()->checkAndAcquireHuntPoint();
}

void TimeManager::setToDeviceTime() {
    currentTime = deviceClock::seconds() + TimeData::getInstance()->getLocalAndServerTimeDiff();
}

void TimeManager::refresh() {
    TimeData& times = *TimeData::getInstance();
    setToDeviceTime();
    // Compare before the log is overwritten below. With 1000 logged, a clock at 700 passes, but
    // 699 sets the warning.
    if (times.getLocalTimeLog() > currentTime + TimeData::clockTolerance)
        IllegalManager::changeTimeWarningFlag(true);
    times.setLocalTimeLog(currentTime);
    times.limitWaits();
    events::timeStampRefreshed.send();
}

}  // namespace dov
