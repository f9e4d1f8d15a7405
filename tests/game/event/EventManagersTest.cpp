#include "engine/app/Clock.h"
#include "engine/io/Settings.h"
#include "game/core/TimeData.h"
#include "game/core/TimeManager.h"
#include "game/event/IllegalManager.h"
#include "game/event/VegeBonusManager.h"
#include "tests/support/GameTest.h"

namespace dov {
namespace {

using EventManagers = GameTest;

TEST_F(EventManagers, TheFarmerComesAboutEverySixHours) {
    const int64_t now = TimeManager::getInstance()->getCurrentTime();
    TimeData& times = *TimeData::getInstance();
    for (const auto& [next, isDue] : {std::pair{now, false}, {now - 1, true}}) {
        times.setNextVegeBonusTime(next);
        EXPECT_EQ(VegeBonusManager::canShowVegeBonus(), isDue);
    }
    for (int i = 0; i < 100; ++i) {
        VegeBonusManager::setNextVegeTime();
        EXPECT_LE(std::abs(times.getNextVegeBonusTime() - now - 21600), 20);
    }
}

TEST_F(EventManagers, AClockTurnedBackIsRemembered) {
    TimeManager::getInstance();
    frame();
    for (const auto& [seconds, isCheat] : {std::pair{-300, false}, {-602, true}}) {
        deviceClock::hold(startOfClock + seconds);
        TimeManager::getInstance()->requestTimestamp();
        frame();
        EXPECT_EQ(IllegalManager::shouldShowTimeWarning(), isCheat) << seconds;
    }
    settings().load();
    EXPECT_TRUE(IllegalManager::shouldShowTimeWarning()) << "after a sudden end, too";
    IllegalManager::changeTimeWarningFlag(false);
    EXPECT_FALSE(IllegalManager::shouldShowTimeWarning());
}

}  // namespace
}  // namespace dov
