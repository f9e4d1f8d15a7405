#pragma once

#include "game/event/screens/traders/FoodExchangeSettingBasePopup.h"

namespace dov {

/// The fish trader's form, with one slot for meat. It can't show how many fish come back, because their kinds
/// are random.
class FishExchangeSettingPopup final : public Made<FishExchangeSettingPopup, FoodExchangeSettingBasePopup> {
  public:
    bool init(Answer answered = {});
};

}  // namespace dov
