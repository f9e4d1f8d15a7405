#pragma once

#include "game/event/VegeBonusManager.h"
#include "game/services/SNSBridge.h"
#include "game/ui/PopupBaseLayer.h"

namespace dov {

/// The farmer's offer: a game on his field in exchange for a post about his farm, or for dia. Accepted or
/// not, he returns some hours later.
class VegeBonusStartPopup final : public Made<VegeBonusStartPopup, PopupBaseLayer> {
  public:
    bool init(VegeBonusData offered);

  private:
    void backKey() override { cancel(); }
    void cancel();
    void share(SNSType type);
    void showDiaAlert();
    void startVegeBonus();
    void moveToField();

    VegeBonusData game;
    bool isAccepted = false;
};

}  // namespace dov
