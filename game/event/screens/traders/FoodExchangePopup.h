#pragma once

#include "game/event/FoodExchangeManagerBase.h"
#include "game/event/screens/traders/TraderPopup.h"

namespace dov {

/// The offer of the vegetable trader or the fish trader. After the player gave foods it closes, and its
/// callback gets false, because an event of the manager already makes the trader leave.
class FoodExchangePopup final : public Made<FoodExchangePopup, TraderPopup> {
  public:
    bool init(FoodExchangeManagerBase::Type kind, Answer answered = {});

  private:
    void choose() override { showSettingPopup(); }
    void showSettingPopup();

    FoodExchangeManagerBase::Type type{};
};

}  // namespace dov
