#pragma once

#include "game/event/screens/traders/FoodExchangeSettingBasePopup.h"

namespace dov {

/// Three slots for vegetables, and how many of each kind will come back for them.
class FoodExchangeSettingPopup final : public Made<FoodExchangeSettingPopup, FoodExchangeSettingBasePopup> {
  public:
    bool init(Answer answered = {});

  private:
    void updateView() override;

    std::vector<Label*> returnCounts;
};

}  // namespace dov
