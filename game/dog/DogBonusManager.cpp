/*
 * Times the dog's rest and chooses what it brings. The rest is stored as the moment when it ends,
 * so it goes on while the game is closed; taps move that moment forward. fetch() starts the next
 * rest, takes a promised item or draws a random one, and adds it to the floor, all in one
 * transaction. Promises are flags in UserData, which are changed here once they are fulfilled.
 */
#include "game/dog/DogBonusManager.h"

#include "game/core/DogPowerManager.h"
#include "game/core/TimeData.h"
#include "game/core/TimeManager.h"
#include "game/core/UserData.h"
#include "game/dog/DogFind.h"
#include "game/home/HomeFloorItem.h"
#include "game/progress/AchievementManager.h"

namespace dov {
namespace {

int wholeRest() { return DogPowerManager::getCurrentPowerupNum(DogPowerManager::sleepTime); }

/// The item that a visitor or the hidden minigame has promised, if one is due.
HomeItemId takePromisedItem() {
    constexpr int starShard = 10;
    constexpr int goldenSneaker = 11;
    constexpr int paperPlane = 12;
    constexpr int redcowGap = 600;
    UserData& player = *UserData::getInstance();
    TimeData& times = *TimeData::getInstance();
    // The UFO comes first. A special item promised at the same time keeps its flag and waits for a
    // later fetch.
    const int ufo = player.getUFOItemFlag();
    if (ufo == DogBonusManager::ufoTreasure) {
        player.setUFOItemFlag(DogBonusManager::ufoKeptItsWord);
        return {HomeItemId::ofJunkItem(starShard), 1};
    }
    // Within 600 seconds of the last redcow the promise stays open, and the special item gets its
    // turn.
    if (ufo == DogBonusManager::ufoRedcow && times.getUfoRedcowLastGet() < gameTime() - redcowGap) {
        player.setUFOItemFlag(DogBonusManager::ufoKeptItsWord);
        times.setUfoRedcowLastGet(gameTime());
        return {HomeItemId::redcow, 1};
    }
    const int special = player.getDogSpecialItemFlag();
    // The empty item tells acquireDogBonus() to draw a random one.
    if (special != DogBonusManager::fromHiddenGame && special != DogBonusManager::fromAirplane) return {};
    player.setDogSpecialItemFlag(DogBonusManager::noSpecialItem);
    return {HomeItemId::ofJunkItem(special == DogBonusManager::fromHiddenGame ? goldenSneaker : paperPlane),
            1};
}

}  // namespace

void DogBonusManager::initData() { load("dog_bonus.json"); }

int64_t DogBonusManager::getLeftTime() const {
    return TimeData::getInstance()->getNextDogBonus() - gameTime();
}

float DogBonusManager::getLeftTimePer() const {
    const int whole = wholeRest();
    // With a whole rest of 600 seconds and 150 left, this gives 75. Once the rest is over for
    // longer, the result exceeds 100.
    return static_cast<float>(whole - getLeftTime()) * 100 / static_cast<float>(whole);
}

HomeItemId DogBonusManager::fetch() {
    HomeItemId item;
    const bool isStored = transaction([&] {
        if (!canGetBonus()) return;
        setNextTime();
        item = acquireDogBonus();
        HomeFloorItem().increaseItem(item);
        AchievementManager::count("dog_bonus_count");
    });
    // `item` may already be filled when the save fails, so it must not be returned then.
    return isStored ? item : HomeItemId();
}

HomeItemId DogBonusManager::acquireDogBonus() {
    HomeItemId item;
    transaction([&] {
        item = takePromisedItem();
        if (item.num == 0)
            item = dogFind(getBonusDataRandomly(UserData::getInstance()->getRank()),
                           &JunkItemManager::getJunkItemRandomly);
    });
    return item;
}

bool DogBonusManager::setNextTime() {
    return transaction([this] {
        // Taps count for one rest only. They are cleared after the commit, so a failed save keeps
        // them.
        afterCommit([this] { tapCount = 0; });
        return TimeData::getInstance()->setNextDogBonus(gameTime() + wholeRest());
    });
}

bool DogBonusManager::enableBonus() { return TimeData::getInstance()->setNextDogBonus(gameTime()); }

void DogBonusManager::applyTapBonus() {
    constexpr int tapsForASecond = 10;
    if (tapCount < tapsForASecond) return;
    TimeData& times = *TimeData::getInstance();
    // At most one second per call: 23 taps become 13, and the others wait for the next call. Taps
    // are used up only if the new time was stored.
    if (times.setNextDogBonus(times.getNextDogBonus() - 1)) tapCount -= tapsForASecond;
}

}  // namespace dov
