#pragma once

#include <string>

#include "game/hunt/HuntEventManager.h"
#include "game/ui/BaseScene.h"

namespace dov {

/// The base of a game that decides a careful hunt. It knows which hunt that is, and ends it: it has the catch
/// and what was picked up paid, once, shows that and leads home.
class HuntGameBaseScene : public Made<HuntGameBaseScene, BaseScene> {
  public:
    bool init(int place, HuntEventManager::HuntEventType outcome, HuntEventManager::HuntMemberType member);
    void onEnterTransitionDidFinish() override;

  protected:
    enum class GameState { setUp, playing, waitingForPartner, resultShown };

    /// The scene has entered; games that have something to explain first override this.
    virtual void prepareGame() { startGame(); }
    virtual void startGame() { gameState = GameState::playing; }

    // The endings. The first that pays counts.
    /// In a pair hunt the result waits for the partner's answer.
    void successSelf();
    /// The partner has caught it for both.
    void successPair();
    void failed();
    void showSuccessEvent();

    // A pair hunt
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
    /// False when the hunt has had its result already.
    bool showResult();
    void showPickedItems();
    void moveToHome();

    bool isPrepared = false;
};

}  // namespace dov
