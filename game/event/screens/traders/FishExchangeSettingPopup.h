#pragma once

#include "game/event/screens/traders/FoodExchangeSettingBasePopup.h"

namespace dov {

/// The fish trader's form, with one slot for meat. How many fish come back depends on their random kinds, so
/// no count is shown.
class FishExchangeSettingPopup final : public Made<FishExchangeSettingPopup, FoodExchangeSettingBasePopup> {
  public:
    bool init(Answer answered = {});
};

}  // namespace dov
