/*
 * While world mode is off, compares the player's progress with two thresholds: one makes the talk
 * due, the other holds back the main orders. Once startWorldMode has set the flag, both checks
 * answer false.
 */
#include "game/event/WorldModeManager.h"

#include "game/core/UserData.h"
#include "game/shop/ShopManager.h"

namespace dov {
namespace {

constexpr int goalThatOpensTheWorld = 8;
constexpr int firstOrderOfTheWorld = 16;

}  // namespace

bool WorldModeManager::shouldShowWorldEvent() {
    const UserData& player = *UserData::getInstance();
    return !player.isWorldModeOn() && player.getLastUnlockedId() >= goalThatOpensTheWorld;
}

bool WorldModeManager::suspendMainEvent() {
    const UserData& player = *UserData::getInstance();
    return !player.isWorldModeOn() && player.getMainMissionId() >= firstOrderOfTheWorld;
}

bool WorldModeManager::startWorldMode() {
    if (!UserData::getInstance()->changeWorldModeFlag(true)) return false;
    // The shop's goods depend on the flag, so it is refreshed only after that is stored.
    afterCommit(ShopManager::refresh);
    return true;
}

}  // namespace dov
