/*
 * Moves rank experience from pending to stored and raises the rank when the bar is full. It then
 * stands still, with further gains left pending, until the event for the closed popup arrives. At
 * the level stop it shows a full bar and stores nothing.
 */
#include "game/progress/screens/ExpGage.h"

#include "engine/widget/Gauge.h"
#include "game/app/Events.h"
#include "game/core/UserData.h"
#include "game/core/save/Transaction.h"
#include "game/progress/Events.h"
#include "game/progress/LevelStopBonusManager.h"

namespace dov {

bool ExpGage::init() {
    if (!ExpGageBase::init("images/common_header_level_gauge_bg.png", "images/common_header_level_gauge.png"))
        return false;
    on(events::hideRankupStatus, [this] { rankupClosed(); });
    return true;
}

ExpGageBase::Figures ExpGage::stored() const {
    if (LevelStopBonusManager::isLevelStop()) return {1, 1};
    const UserData& player = *UserData::getInstance();
    return {player.getExpInGage(), player.getNeedExpInGage()};
}

int ExpGage::pending() const {
    return LevelStopBonusManager::isLevelStop() ? 0 : UserData::getInstance()->getExpTmp();
}

void ExpGage::store(int shown) {
    // One transaction for both changes, so that no amount is counted twice or lost between them.
    transaction([shown] {
        UserData::getInstance()->addExp(shown);
        UserData::getInstance()->addExpTmp(-shown);
    });
}

void ExpGage::startProgressAndLabelAnimation() {
    if (!rankupTriggered) ExpGageBase::startProgressAndLabelAnimation();
}

void ExpGage::finishProgressAnimation() {
    bool isRankup = false;
    // The last counted experience and the new rank are saved together, and the popup is announced
    // only once that has succeeded.
    const bool isStored = transaction([&] {
        ExpGageBase::finishProgressAnimation();
        isRankup = isFull() && !LevelStopBonusManager::isLevelStop();
        if (isRankup) UserData::getInstance()->rankUp();
    });
    if (!isStored || !isRankup) return;
    rankupTriggered = true;
    events::showRankupStatus.send();
}

void ExpGage::rankupClosed() {
    if (LevelStopBonusManager::isLevelStop()) {
        refresh();
        events::headerStatusRefreshGage.send();  // the header replaces this gauge
        events::headerStatusRefreshUnlockIcon.send();
        return;
    }
    rankupTriggered = false;
    // The next run starts from the percentage on display, which is still that of the finished
    // rank.
    progressBar->setPercent(0);
    startProgressAndLabelAnimation();
}

}  // namespace dov
