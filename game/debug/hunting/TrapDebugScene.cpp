/*
 * Each row writes a prepared state into the trap's managers and confirms it. The states differ in
 * the try count set against a last check one day ago: 3 is within the four checks of that day, so
 * a catch is due, while 9 is not reached yet.
 */
#include "game/debug/hunting/TrapDebugScene.h"

#include "engine/app/Clock.h"
#include "game/trap/TrapHistoryManager.h"
#include "game/trap/TrapManager.h"
#include "game/trap/TrapResultData.h"

namespace dov {

namespace {

constexpr int firstTrapId = 1;

/// Sets the last check to yesterday. A day has four checks, so a result that needs at most four is ready.
void setTrapCheckedYesterday() { TrapResultData::getInstance()->setLastCheckTime(debug::now() - 86400); }

void makeCatchDue() {
    setTrapCheckedYesterday();
    TrapResultData::getInstance()->setTryCount(3);
}

void installWaitingTrap() {
    TrapManager::getInstance()->installTrap(firstTrapId);
    // Set after the installation, so that these values stand whatever installing has stored.
    setTrapCheckedYesterday();
    TrapResultData::getInstance()->setTryCount(9);
}

void installTrapWithSnake() {
    TrapManager::getInstance()->installTrapForDebug(firstTrapId);
    setTrapCheckedYesterday();
}

void overfillHistory() {
    constexpr int oneTooMany = 17;
    for (int i = 0; i < oneTooMany; ++i)
        TrapHistoryManager::savePassedLog("テスト", deviceClock::seconds() + i, firstTrapId);
}

}  // namespace

bool TrapDebugScene::init() {
    return DebugListScene::init({
        {"罠設置&獲物獲得", makeCatchDue, "獲物を獲得出来る状態にしました"},
        {"罠設置&獲物はまだ", installWaitingTrap, "罠ID1を設置して、獲物は未獲得の状態にしました"},
        {"ツチノコイベント", installTrapWithSnake, "罠ID1を設置して、ツチノコが捕獲できるようにしました"},
        {"履歴を16件以上にする", overfillHistory, "履歴を16件登録しました"},
    });
}

}  // namespace dov
