#pragma once

#include "game/mission/MissionManager.h"
#include "game/services/SNSBridge.h"
#include "game/ui/GetPopupBase.h"

namespace dov {

/// The client's thanks and the rewards of a main or an extra order, which are already paid. For a main order,
/// "OK" opens the new recipe's popup, and the two close together.
class MissionMainClearPopup final : public Made<MissionMainClearPopup, GetPopupBase> {
  public:
    bool init(const MissionBase& served, MissionManager::MissionType type);
    void showWithAnimation(std::function<void()> closed) override;
    void close() override;

  private:
    void addClient();
    void addRewards();
    void share(SNSType type);

    const MissionBase* order = nullptr;
    bool isExtra = false;
    const Recipe* recipe = nullptr;  // the reward of a main order
};

}  // namespace dov
