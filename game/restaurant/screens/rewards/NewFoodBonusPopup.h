#pragma once

#include "game/services/SNSBridge.h"
#include "game/ui/GetPopupBase.h"

namespace dov {

class Foods;

/// The form of the cards for a first dish and a first meat: its picture, name and description, a box for
/// what came with it, and a button to share it. The cards only show; all of it is the player's already.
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
