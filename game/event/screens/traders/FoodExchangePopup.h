#pragma once

#include "game/event/FoodExchangeManagerBase.h"
#include "game/event/screens/traders/TraderPopup.h"

namespace dov {

/// The offer of the vegetable trader or the fish trader. Giving foods closes it with the answer false,
/// because an event of the manager already makes the trader leave.
class FoodExchangePopup final : public Made<FoodExchangePopup, TraderPopup> {
  public:
    bool init(FoodExchangeManagerBase::Type kind, Answer answered = {});

  private:
    void choose() override { showSettingPopup(); }
    void showSettingPopup();

    FoodExchangeManagerBase::Type type{};
};

}  // namespace dov
