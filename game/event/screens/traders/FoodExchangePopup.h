#pragma once

#include "game/event/screens/traders/FoodTrader.h"

namespace dov {

/// The offer of the vegetable trader or the fish trader. Giving foods closes it with the answer false,
/// because an event of the manager already makes the trader leave.
class FoodExchangePopup final : public Made<FoodExchangePopup, TraderPopup> {
  public:
    bool init(FoodExchangeManagerBase::Type type, Answer answered = {});

  private:
    void choose() override { showSettingPopup(); }
    void showSettingPopup();

    std::function<ref<YesNoPopup>(Answer)> createForm;
};

}  // namespace dov
