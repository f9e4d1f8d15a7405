#pragma once

#include "game/mission/MissionManager.h"
#include "game/restaurant/screens/TabChild.h"

namespace dov {

class MenuItem;
class MissionServingStage;

/// The page of the main or the extra order: its client, its foods and its rewards. While an order is being
/// served, the footer, the back button and the back key are locked.
class MissionDetailScene final : public Made<MissionDetailScene, TabChild> {
  public:
    MissionDetailScene();
    /// Fails if there is no such order.
    bool init(MissionManager::MissionType orderType);

  private:
    void addPanel();
    void addPages();
    void addRewards(Node* box);
    void addButtons();

    // Serving, step by step
    void missionClear();
    void payOrder();
    void showRewards();
    void afterComplete();
    void moveToMissionTop();

    void backToMissionTop();
    void backKey() override;

    MissionManager::MissionType type = MissionManager::mainMission;
    const MissionBase* order = nullptr;
    MissionServingStage* stage = nullptr;
    MenuItem* backButton = nullptr;
    MenuItem* actionButton = nullptr;
    bool isClearing = false;
};

}  // namespace dov
