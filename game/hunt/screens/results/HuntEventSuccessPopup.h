#pragma once

#include <vector>

#include "game/hunt/HuntRewardData.h"
#include "game/hunt/screens/results/HuntSuccessPopup.h"

namespace dov {

class MenuItem;

/// The result card of a hunt. It lists the bonuses and leads to the slaughter scene, which can be skipped
/// except for the first catch of an animal. If the player goes there, the popup's callback is never called.
class HuntEventSuccessPopup final : public Made<HuntEventSuccessPopup, HuntSuccessPopup> {
  public:
    bool init(const ref<HuntRewardData>& caught, PopupType type);

  private:
    void addSlaughterButtons(bool maySkip);
    void setMeatDetail();
    void changeMeatAnimation();
    void moveToSlaughterScene();

    ref<HuntRewardData> reward;
    std::vector<MenuItem*> choices;  // to watch the slaughter, and to skip it
};

}  // namespace dov
