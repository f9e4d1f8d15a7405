#include "game/core/TimeManager.h"

#include "engine/app/Clock.h"
#include "game/core/Events.h"
#include "game/core/TimeData.h"
#include "tests/support/GameTest.h"

namespace dov {
namespace {

struct GameClock : GameTest {
    GameClock() {
        heard.on(events::secTick, [this] { ++ticks; });
        heard.on(events::timeStampRefreshed, [this] { ++refreshs; });
    }
    int ticks = 0;
    int refreshs = 0;
    Listeners heard;
};

TEST_F(GameClock, GoesWithTheGameAndIsSetWithoutWaitingForTheServer) {
    TimeManager& clock = *TimeManager::getInstance();
    EXPECT_EQ(clock.getCurrentTime(), startOfClock);
    wait(10.5);
    EXPECT_EQ(ticks, 10);
    EXPECT_EQ(refreshs, 1);
    EXPECT_EQ(clock.getCurrentTime(), startOfClock + 10);

    deviceClock::hold(startOfClock + 5000);  // the game was in the background
    clock.requestTimestamp();
    EXPECT_EQ(clock.getCurrentTime(), startOfClock + 5000);
    EXPECT_EQ(clock.getLaunchTime(), startOfClock);
    EXPECT_EQ(TimeData::getInstance()->getLocalTimeLog(), startOfClock + 5000);
    EXPECT_EQ(refreshs, 2);
}

TEST_F(GameClock, RemembersTimesBeyondTheYear2038) {
    constexpr int64_t later = 4102444800;  // in 2100
    deviceClock::hold(later);
    TimeData::getInstance()->enterBackground();
    EXPECT_EQ(TimeData::getInstance()->getLastBackgroundTime(), later);
    EXPECT_EQ(TimeData::getInstance()->getLastBackgroundTimeForAutoDog(), later);
}

}  // namespace
}  // namespace dov
