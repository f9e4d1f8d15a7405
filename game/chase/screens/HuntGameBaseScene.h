#pragma once

#include <string>

#include "game/hunt/HuntEventManager.h"
#include "game/ui/BaseScene.h"

namespace dov {

/// Base of the games of skill that decide a slow hunt. At the end, the scene pays the catch and the picked-up
/// items, once, and shows them.
class HuntGameBaseScene : public Made<HuntGameBaseScene, BaseScene> {
  public:
    bool init(int place, HuntEventManager::HuntEventType outcome, HuntEventManager::HuntMemberType member);
    void onEnterTransitionDidFinish() override;

  protected:
    enum class GameState { setUp, playing, waitingForPartner, resultShown };

    /// Called once, after the transition to this scene. Games that explain something first override this.
    virtual void prepareGame() { startGame(); }
    virtual void startGame() { gameState = GameState::playing; }

    // These functions end the game. A result is paid and shown only once.
    /// The player has caught the animal. If a partner is connected, the result waits for their answer.
    void successSelf();
    /// The partner has caught the animal for both players.
    void successPair();
    void failed();
    void showSuccessEvent();

    // The functions above also pay. A game that first plays an animation pays before it, because the phone
    // may end the game meanwhile. Nothing is paid twice.
    /// Pays the catch and the picked-up items. Returns false if the save failed.
    bool payCatch();
    /// Pays the picked-up items of a lost game.
    void payPickedItems();

    bool isPairHunt() const { return memberType != HuntEventManager::solo; }
    virtual void sendMessage(const std::string& key, const std::string& value);
    virtual void receiveMessage(const std::string& /*key*/, const std::string& /*value*/) {}
    virtual void partnerDidLeave() {}

    int mapId = 0;
    HuntEventManager::HuntEventType eventType = HuntEventManager::hunting;
    HuntEventManager::HuntMemberType memberType = HuntEventManager::solo;
    GameState gameState = GameState::setUp;
    bool isWonBySelf = false;
    bool isPartnerGone = false;
    HuntEventManager::PickedItems picked;

  private:
    /// Marks the result as shown. Returns false if it already was.
    bool showResult();
    void showPickedItems();
    void moveToHome();

    bool isPrepared = false;
    bool isCatchPaid = false;
    ref<HuntRewardData> reward;
};

}  // namespace dov
