#pragma once

#include "game/restaurant/screens/rewards/NewFoodBonusPopup.h"

namespace dov {

class HuntRewardData;
class Recipe;

/// Shows the meat of an animal's first catch in a hunt. "OK" opens the recipe that came with it, and both
/// popups close together.
class NewHuntBonusPopup final : public Made<NewHuntBonusPopup, NewFoodBonusPopup> {
  public:
    /// False for a catch without a recipe.
    bool init(const HuntRewardData& reward);
    void close() override;

  private:
    void share(SNSType type) override;

    const Foods* meat = nullptr;
    const Recipe* recipe = nullptr;
    int targetId = 0;
};

}  // namespace dov
