/*
 * Works out, whenever the time stamp is refreshed, what the dog found during an absence. The
 * absence is divided into intervals, each interval brings one random find, and each find is cut to
 * the room left on the floor. The finds and the new starting time are written in one transaction,
 * and the event for the home follows only after the commit.
 */
#include "game/dog/DogAutoBonusManager.h"

#include <algorithm>

#include "game/core/DogPowerManager.h"
#include "game/core/Events.h"
#include "game/core/OtherParameter.h"
#include "game/core/TimeData.h"
#include "game/core/TimeManager.h"
#include "game/core/UserData.h"
#include "game/dog/DogFind.h"
#include "game/dog/Events.h"
#include "game/progress/TutorialManager.h"

namespace dov {
namespace {

int findsAtOnce() { return DogPowerManager::getCurrentPowerupNum(DogPowerManager::autoBonus); }

}  // namespace

void DogAutoBonusManager::initData() {
    load("auto_dog_bonus.json");
    // This also adds what the dog found while the game was closed.
    listeners.on(events::timeStampRefreshed, [this] { checkAndSaveBonus(); });
}

void DogAutoBonusManager::checkAndSaveBonus() {
    TimeData& times = *TimeData::getInstance();
    const int64_t left = times.getLastBackgroundTimeForAutoDog();
    // A time of 0 means that no absence is on record.
    if (left == 0 || !TutorialManager::didFinishTutorial()) return;
    transaction([&] {
        const int64_t now = gameTime();
        // Whole intervals only: if one lasted 600 seconds, 1500 seconds away would give 2 finds.
        const int64_t intervals = (now - left) / OtherParameter::getInstance()->getAutoBonusCheckInterval();
        const int rank = UserData::getInstance()->getRank();
        // A clock that was set back gives a negative count, and the loop doesn't run.
        for (int64_t i = std::min<int64_t>(intervals, findsAtOnce()); i > 0; --i) calcAndSaveBonus(rank);
        // Keeps the same absence from being counted twice. The rest of an unfinished interval is
        // dropped.
        times.setLastBackgroundTimeForAutoDog(now);
        afterCommit([] { events::dogAutoBonusRefreshed.send(); });
    });
}

bool DogAutoBonusManager::calcAndSaveBonus(int rank) {
    return transaction([&] {
        const HomeItemId found =
            dogFind(getBonusDataRandomly(rank), &JunkItemManager::getJunkItemRandomlyForAutoBonus);
        const int room = OtherParameter::getInstance()->getAutoBonusMaxSaveNum() - getAllItemCount();
        // With room for 3, a find of 5 is stored as 3; on a full floor it is dropped.
        if (room > 0) increaseItem({found.id, std::min(found.num, room)});
    });
}

bool DogAutoBonusManager::setBonusFull() {
    return transaction([this] {
        const int rank = UserData::getInstance()->getRank();
        // The room on the floor is checked again for each find, so this can't exceed the limit
        // either.
        for (int i = findsAtOnce(); i > 0; --i) calcAndSaveBonus(rank);
    });
}

int DogAutoBonusManager::getAllItemCount() const {
    return value<int>(0, "select sum(num) from dog_auto_bonus");
}

}  // namespace dov
