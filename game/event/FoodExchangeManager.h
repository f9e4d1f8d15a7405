#pragma once

#include "engine/base/Instance.h"
#include "game/event/FoodExchangeManagerBase.h"

namespace dov {

/// The vegetable trader, a visitor of the home, who takes up to three kinds of vegetables and brings back at
/// least as many.
class FoodExchangeManager final : public Instance<FoodExchangeManager>, public FoodExchangeManagerBase {
  public:
    static constexpr int kinds = 3;

    FoodExchangeManager();
    std::vector<Foods*> getWantedFoods() const override;
    /// How many of each returned kind the player gets for this many vegetables.
    static int getReturnCount(int givenCount) { return (std::max(givenCount, 1) + kinds - 1) / kinds; }

  private:
    void promiseReturn(const FoodList& given) override;
    FoodList promisedReturn() const override;
};

}  // namespace dov
