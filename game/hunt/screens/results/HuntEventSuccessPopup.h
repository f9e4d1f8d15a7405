#pragma once

#include <vector>

#include "game/hunt/HuntRewardData.h"
#include "game/hunt/screens/results/HuntSuccessPopup.h"

namespace dov {

class MenuItem;

/// The result card of a hunt, with the bonuses of a solo hunt. Straight after a won chase or an animal's
/// first catch, it offers the slaughter scene, which can't be skipped for a first catch. If the player goes
/// there, the popup's callback is never called.
class HuntEventSuccessPopup final : public Made<HuntEventSuccessPopup, HuntSuccessPopup> {
  public:
    bool init(const ref<HuntRewardData>& caught, PopupType type);

  private:
    void addSlaughterButtons(bool maySkip);
    void setMeatDetail();
    void changeMeatAnimation();
    void moveToSlaughterScene();

    ref<HuntRewardData> reward;
    std::vector<MenuItem*> choices;  // the buttons to watch or skip the slaughter
};

}  // namespace dov
