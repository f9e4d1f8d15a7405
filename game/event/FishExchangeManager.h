#pragma once

#include "engine/base/Instance.h"
#include "game/event/FoodExchangeManagerBase.h"

namespace dov {

/// The fish trader: takes one kind of meat and brings two kinds of fish back, each worth half of the coins
/// that the meat would have fetched.
class FishExchangeManager final : public Instance<FishExchangeManager>, public FoodExchangeManagerBase {
  public:
    FishExchangeManager();
    std::vector<Foods*> getWantedFoods() const override;

  private:
    void promiseReturn(const FoodList& given) override;
    FoodList promisedReturn() const override;
};

}  // namespace dov
