#pragma once

#include <vector>

#include "game/hunt/HuntRewardData.h"
#include "game/hunt/screens/results/HuntSuccessPopup.h"

namespace dov {

class MenuItem;

/// The card of a hunt's catch. It tells how the number of pieces comes about, and leads to the slaughter: a
/// first catch must, a won chase may. A card that is left that way never calls back.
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
