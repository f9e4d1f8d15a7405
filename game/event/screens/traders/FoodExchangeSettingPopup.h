#pragma once

#include "game/event/screens/traders/FoodExchangeSettingBasePopup.h"

namespace dov {

/// The vegetable trader's form: three slots, and how many of each kind will come back.
class FoodExchangeSettingPopup final : public Made<FoodExchangeSettingPopup, FoodExchangeSettingBasePopup> {
  public:
    bool init(Answer answered = {}) {
        return FoodExchangeSettingBasePopup::init(FoodExchangeManagerBase::Food, std::move(answered));
    }
};

}  // namespace dov
