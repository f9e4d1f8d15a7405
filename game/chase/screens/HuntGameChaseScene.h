#pragma once

#include "game/chase/Stage.h"
#include "game/chase/screens/HuntGameBaseScene.h"

namespace dov {

class ChaseRun;

/// The chase of a slow hunt. An animal that is caught in time gives extra meat. If it escapes, the player can
/// retry once, for dia or a video, or go home with what the dog picked up. In the opening tutorial, every
/// retry is free.
///
/// In a pair hunt each player runs their own chase and sees the other's dog. One catch counts for both, and
/// there is no retry.
class HuntGameChaseScene : public Made<HuntGameChaseScene, HuntGameBaseScene> {
  public:
    HuntGameChaseScene();
    bool init(int place, HuntEventManager::HuntEventType outcome, HuntEventManager::HuntMemberType member,
              const ref<Stage>& field, bool mayRetry);

  protected:
    void prepareGame() override;
    void startGame() override;
    void receiveMessage(const std::string& key, const std::string& value) override;
    void partnerDidLeave() override;
    void sendRunaway(bool isRunningAway);

  private:
    enum class PairState { none, runningAway, timeOver, finished };

    void report(const char* action) const;
    void goal();
    void timeover();
    bool isRetryPossible() const;
    void offerRetry();
    void retry(bool mayRetryAgain);

    void sendTimeOver();
    void sendPositionInGridToPair();
    void movePairChara(const std::string& cell);
    void partnerDidSucceed();
    void endIfBothHaveLost();

    ref<Stage> stage;
    ChaseRun* chase = nullptr;
    int targetId = 0;
    bool canRetry = true;
    bool isLost = false;
    PairState ownState = PairState::none;
    PairState partnerState = PairState::none;
};

}  // namespace dov
