#pragma once

#include "game/event/FoodExchangeManagerBase.h"
#include "game/ui/YesNoPopup.h"

namespace dov {

/// Asks for confirmation before the player gives foods. The callback gets true after they were given.
class FoodExchangeConfirmPopup final : public Made<FoodExchangeConfirmPopup, YesNoPopup> {
  public:
    bool init(FoodExchangeManagerBase::FoodList foods, FoodExchangeManagerBase& receiver,
              Answer answered = {});

  private:
    bool confirm() override { return setExchangeFood(); }
    bool setExchangeFood() { return trader->setExchangeData(giveList); }

    FoodExchangeManagerBase::FoodList giveList;
    FoodExchangeManagerBase* trader = nullptr;
};

}  // namespace dov
