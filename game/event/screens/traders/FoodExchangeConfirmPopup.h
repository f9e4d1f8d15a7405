#pragma once

#include "game/event/FoodExchangeManagerBase.h"
#include "game/ui/YesNoPopup.h"

namespace dov {

/// The last question before one to three foods are given. Its callback gets true when they have been.
class FoodExchangeConfirmPopup final : public Made<FoodExchangeConfirmPopup, YesNoPopup> {
  public:
    bool init(FoodExchangeManagerBase::FoodList foods, FoodExchangeManagerBase::Type kind,
              Answer answered = {});

  private:
    bool confirm() override { return setExchangeFood(); }
    bool setExchangeFood() { return FoodExchangeManagerBase::of(type).setExchangeData(giveList); }

    FoodExchangeManagerBase::FoodList giveList;
    FoodExchangeManagerBase::Type type{};
};

}  // namespace dov
