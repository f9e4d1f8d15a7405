#pragma once

#include "game/services/SNSBridge.h"
#include "game/ui/GetPopupBase.h"

namespace dov {

class Foods;

/// Base of the cards for a first dish and a first catch: picture, name and description, a box for the reward
/// and a share button. The reward has already been given.
class NewFoodBonusPopup : public Made<NewFoodBonusPopup, GetPopupBase> {
  public:
    void showWithAnimation(std::function<void()> closed = {}) override;

  protected:
    enum class PopupType { dish, food };

    bool init(PopupType type, const Foods& food, const std::string& name);
    virtual void share(SNSType type) = 0;

    NineSlice* rewardBox = nullptr;
};

}  // namespace dov
