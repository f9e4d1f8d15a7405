#pragma once

#include "game/restaurant/screens/rewards/NewFoodBonusPopup.h"

namespace dov {

class HuntRewardData;
class Recipe;

/// An animal's first meat. Its "OK" opens the recipe that came with it, and the two close together.
class NewHuntBonusPopup final : public Made<NewHuntBonusPopup, NewFoodBonusPopup> {
  public:
    /// No card for a catch that brought no recipe.
    bool init(const HuntRewardData& reward);
    void close() override;

  private:
    void share(SNSType type) override;

    const Foods* meat = nullptr;
    const Recipe* recipe = nullptr;
    int targetId = 0;
};

}  // namespace dov
