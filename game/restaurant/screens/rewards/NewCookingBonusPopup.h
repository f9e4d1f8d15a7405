#pragma once

#include "game/restaurant/screens/rewards/NewFoodBonusPopup.h"

namespace dov {

/// Shown when the player collects the first dish of a kind. In the opening tutorial, "OK" leads to the first
/// order.
class NewCookingBonusPopup final : public Made<NewCookingBonusPopup, NewFoodBonusPopup> {
  public:
    bool init(int foodId);
    void close() override;

  private:
    void share(SNSType type) override;

    const Foods* dish = nullptr;
};

}  // namespace dov
