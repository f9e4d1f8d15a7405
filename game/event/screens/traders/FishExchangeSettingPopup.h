#pragma once

#include "game/event/screens/traders/FoodExchangeSettingBasePopup.h"

namespace dov {

/// The fish trader's form, with one slot for meat.
class FishExchangeSettingPopup final : public Made<FishExchangeSettingPopup, FoodExchangeSettingBasePopup> {
  public:
    bool init(Answer answered = {}) {
        return FoodExchangeSettingBasePopup::init(FoodExchangeManagerBase::Fish, std::move(answered));
    }
};

}  // namespace dov
