/*
 * Runs fevers without a home screen and records the events they send, so that announced items can
 * be compared with stored ones. A fever is started first and throws once it is asked to; if nobody
 * asks, it must still finish by itself. Further tests fix the random part of the next start time
 * and make writes fail.
 */
#include "game/dog/FeverManager.h"

#include "game/core/TimeData.h"
#include "game/core/TimeManager.h"
#include "game/core/UserData.h"
#include "game/dog/Events.h"
#include "game/home/HomeFloorItem.h"
#include "tests/support/Dice.h"
#include "tests/support/DogFinds.h"
#include "tests/support/GameTest.h"
#include "tests/support/TestSave.h"

namespace dov {
namespace {

struct Fever : GameTest {
    Fever() {
        UserData::getInstance();  // writes a new player's values
        told.on(events::feverStart, [this] { ++starts; });
        told.on(events::feverThrowFood, [this](const HomeItemId& item) { thrown.push_back(item); });
        told.on(events::feverFinish, [this] { ++ends; });
    }
    // Negative once the stored time has passed.
    int64_t secondsToNext() {
        return TimeData::getInstance()->getNextFeverTime() - TimeManager::getInstance()->getCurrentTime();
    }
    TestSave save;
    FeverManager& fever = *FeverManager::getInstance();
    Listeners told;
    std::vector<HomeItemId> thrown;
    int starts = 0;
    int ends = 0;
};

TEST_F(Fever, ThrowsAsMuchAsTheDogHasCharisma) {
    fever.startFever();
    EXPECT_TRUE(fever.getIsFever());
    EXPECT_EQ(starts, 1);
    fever.startThrowFoods();
    // Twelve throws a quarter of a second apart take 3 seconds. The extra 0.1 falls after the last
    // throw but before the finish event, which comes within the next 0.25.
    wait(12 * 0.25 + 0.1);
    EXPECT_EQ(thrown.size(), 12u);
    EXPECT_EQ(ends, 0);
    fever.startThrowFoods();  // a second call must change nothing
    wait(0.25);
    EXPECT_EQ(ends, 1);
    EXPECT_FALSE(fever.getIsFever());
    fever.startThrowFoods();
    wait(3);
    EXPECT_EQ(thrown.size(), 12u);
    EXPECT_EQ(ends, 1);
}

TEST_F(Fever, PutsOnTheFloorWhatItShows) {
    UserData::getInstance()->setRank(5);
    makeEachFind(3, 5);
    fever.startFever();
    ASSERT_TRUE(until([this] { return ends == 1; }, 6));
    std::map<int, int> shown;
    // Amounts are summed because the same item can be thrown more than once. The floor is read by
    // plain assignment, so the comparison also relies on one floor entry per id.
    for (const HomeItemId& item : thrown) shown[item.id] += item.num;
    std::map<int, int> lying;
    for (const HomeItemId& item : HomeFloorItem().getHomeItems()) lying[item.id] = item.num;
    EXPECT_EQ(lying, shown);
    EXPECT_EQ(thrown.at(0).num, 3);
}

TEST_F(Fever, EndsEvenWhenNoDogIsThere) {
    fever.startFever();
    // Nobody calls startThrowFoods here, so nothing flies for the first 1.9 seconds, yet the fever
    // must finish within the 4 that follow.
    wait(1.9);
    EXPECT_TRUE(thrown.empty());
    EXPECT_TRUE(until([this] { return ends == 1; }, 4));
}

TEST_F(Fever, ComesEveryThreeHoursOrSo) {
    // The roll is added to three hours: 10800 - 2160 = 8640 and 10800 + 2160 = 12960 seconds.
    for (const auto& [roll, seconds] : {std::pair{-2160, 8640}, {0, 10800}, {2160, 12960}}) {
        rollNext(-2160, 2160, roll);
        fever.setNextTime();
        EXPECT_EQ(secondsToNext(), seconds);
    }
    EXPECT_FALSE(fever.getIsFever()) << "setNextTime must not start it";
    // Each of the three setNextTime calls sends the start event although no fever runs, so a
    // listener cannot take that event alone as proof of one.
    EXPECT_EQ(starts, 3);

    fever.enableFever();
    EXPECT_FALSE(fever.isFeverEnabled());
    // The fever counts as enabled only after the clock has ticked on.
    TimeManager::getInstance()->tick();
    EXPECT_TRUE(fever.isFeverEnabled());
    // This switch blocks the start but leaves the due time alone, so isFeverTimePast stays true.
    fever.setCanStartFever(false);
    EXPECT_FALSE(fever.isFeverEnabled());
    EXPECT_TRUE(fever.isFeverTimePast());
}

TEST_F(Fever, DoesNotBeginWhenItCannotBeStored) {
    fever.enableFever();
    const int64_t before = secondsToNext();
    // A failed start must stay silent and keep the old due time, or the player would lose the
    // fever.
    failEachWrite([&] { fever.startFever(); },
                  [&] { return !fever.getIsFever() && starts == 0 && secondsToNext() == before; });
    EXPECT_TRUE(fever.getIsFever());
}

}  // namespace
}  // namespace dov
