/*
 * Takes a game from its entry to its reward and then home. Both endings pass through `showResult`,
 * which lets just the first of them show anything, while `payCatch` and `payPickedItems` can run
 * earlier without paying twice. In a pair hunt the socket events arrive here and are handed to
 * virtual methods, and a player's own catch waits in `waitingForPartner` until an answer comes or
 * the partner is gone.
 */
#include "game/chase/screens/HuntGameBaseScene.h"

#include <algorithm>
#include <utility>

#include "game/app/SoundManager.h"
#include "game/guild/PairHuntEvents.h"
#include "game/guild/SocketIOManager.h"
#include "game/hunt/MapManager.h"
#include "game/hunt/screens/results/HuntEventSuccessPopup.h"
#include "game/ui/Routes.h"
#include "game/ui/SceneChange.h"

namespace dov {

bool HuntGameBaseScene::init(int place, HuntEventManager::HuntEventType outcome,
                             HuntEventManager::HuntMemberType member) {
    if (!BaseScene::init()) return false;
    mapId = place;
    eventType = outcome;
    memberType = member;
    if (isPairHunt()) {
        on(events::pairHuntDidReceieveMessage,
           [this](const auto& message) { receiveMessage(message.key, message.value); });
        on(events::pariHuntDidMemberDisconnected, [this] {
            // Set before the call, because overrides read this flag to decide whether the game is
            // over.
            isPartnerGone = true;
            partnerDidLeave();
        });
    }
    SoundManager::playBGMHuntTarget(false);
    return true;
}

void HuntGameBaseScene::onEnterTransitionDidFinish() {
    BaseScene::onEnterTransitionDidFinish();
    if (std::exchange(isPrepared, true)) return;  // returning from a scene that covered this one
    routes::preloadHome();
    prepareGame();
}

void HuntGameBaseScene::successSelf() {
    // The partner's answer may already have shown the result while the player's own animation was
    // still running.
    if (gameState == GameState::resultShown) return;
    isWonBySelf = true;
    gameState = GameState::waitingForPartner;
    if (!isPairHunt() || isPartnerGone) showSuccessEvent();
}

void HuntGameBaseScene::successPair() {
    if (gameState == GameState::resultShown) return;
    // The result is shown before the reply goes out; the reply lets the partner's waiting phone
    // show its own.
    showSuccessEvent();
    sendMessage("success_received", "ok");
}

bool HuntGameBaseScene::showResult() {
    return std::exchange(gameState, GameState::resultShown) != GameState::resultShown;
}

bool HuntGameBaseScene::payCatch() {
    // The flag is set before paying, so a failed save isn't tried again: later calls find `reward`
    // still null and return false.
    if (!std::exchange(isCatchPaid, true)) {
        // A guest gets the reward of no later place than the last one that they have opened.
        const bool isGuest = memberType == HuntEventManager::pairGuest;
        const int place = isGuest ? std::min(mapId, MapManager::getInstance()->getMaxMapId()) : mapId;
        reward = HuntEventManager::getInstance()->getRewardChase(place, eventType, isWonBySelf, memberType,
                                                                 picked);
    }
    return reward.get() != nullptr;
}

void HuntGameBaseScene::showSuccessEvent() {
    if (!showResult()) return;
    if (!payCatch()) return moveToHome();
    const auto type =
        reward->getRewardRecipeId() == 0 ? HuntSuccessPopup::SlowHunt : HuntSuccessPopup::SlowHuntWithRecipe;
    HuntEventSuccessPopup::create(reward, type)->showOn(getBonusPopupLayer(), [this] { showPickedItems(); });
}

void HuntGameBaseScene::payPickedItems() {
    // Emptying `picked` while reading it keeps a second call, such as the one from `failed` after
    // an early payment, from handing over the same items again.
    const auto [foodId, foodNum, dia] = std::exchange(picked, {});
    HuntEventManager::getInstance()->setAndAcquirePickedItemData(foodNum, foodId, dia);
}

void HuntGameBaseScene::failed() {
    if (!showResult()) return;
    payPickedItems();
    showPickedItems();
}

void HuntGameBaseScene::showPickedItems() {
    HuntEventManager::getInstance()->showPickedItemGetAlert([this] { moveToHome(); });
}

void HuntGameBaseScene::moveToHome() {
    SocketIOManager::getInstance()->disconnect();
    fadeTo(routes::home(), 1.0f);
}

void HuntGameBaseScene::sendMessage(const std::string& key, const std::string& value) {
    SocketIOManager::getInstance()->sendMessage(key, value);
}

}  // namespace dov
