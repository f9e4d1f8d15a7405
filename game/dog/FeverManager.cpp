/*
 * Runs a fever on the manager's own timers. startFever() stores the time of the next fever and,
 * only after the commit, resets the state and sets the "run" timeout. startThrowFoods() replaces
 * that with the repeating "throw" timer, which draws and stores one item at a time until the dog's
 * limit is reached and finishFever() stops everything.
 */
#include "game/dog/FeverManager.h"

#include "game/core/DogPowerManager.h"
#include "game/core/RandManager.h"
#include "game/core/TimeData.h"
#include "game/core/TimeManager.h"
#include "game/core/UserData.h"
#include "game/dog/DogAutoBonusManager.h"
#include "game/dog/DogFind.h"
#include "game/dog/Events.h"
#include "game/home/HomeFloorItem.h"

namespace dov {

bool FeverManager::isFeverTimePast() const {
    return TimeData::getInstance()->getNextFeverTime() < gameTime();
}

bool FeverManager::startFever() {
    return transaction([this] {
        afterCommit([this] {
            constexpr double longestRun = 2;
            isFever = true;
            throwCount = 0;
            // Fixed here, so a rank gained during the fever doesn't change its items.
            feverRank = UserData::getInstance()->getRank();
            timers.once("run", longestRun, [this] { startThrowFoods(); });
        });
        return setNextTime();
    });
}

void FeverManager::startThrowFoods() {
    constexpr double interval = 0.25;
    timers.cancel("run");
    // The dog's departure and the timeout can both lead here; the checks prevent a second throw
    // timer and a start without a fever.
    if (isFever && !timers.has("throw")) timers.every("throw", interval, [this] { throwFood(); });
}

void FeverManager::throwFood() {
    if (throwCount >= DogPowerManager::getCurrentPowerupNum(DogPowerManager::feverNum)) {
        finishFever();
        return;
    }
    ++throwCount;
    const BonusBase::BonusData drawn = DogAutoBonusManager::getInstance()->getBonusDataRandomly(feverRank);
    // Such a draw throws nothing but still counts towards the limit.
    if (drawn.num == 0) return;
    const HomeItemId item = dogFind(drawn, &JunkItemManager::getJunkItemRandomlyForAutoBonus);
    // Sent only for a stored item, so nothing flies that the floor doesn't hold.
    if (HomeFloorItem().increaseItem(item)) events::feverThrowFood.send(item);
}

void FeverManager::finishFever() {
    isFever = false;
    timers.cancelAll();
    events::feverFinish.send();
}

bool FeverManager::setNextTime() {
    constexpr int gap = 3 * 3600;
    constexpr int spread = 36 * 60;
    return transaction([] {
        afterCommit([] { events::feverStart.send(); });
        // 10800 seconds plus or minus 2160, so the next fever is due in 8640 to 12960 seconds.
        const int offset = RandManager::getInstance()->generate(-spread, spread);
        return TimeData::getInstance()->setNextFeverTime(gameTime() + gap + offset);
    });
}

bool FeverManager::enableFever() { return TimeData::getInstance()->setNextFeverTime(gameTime()); }

}  // namespace dov
