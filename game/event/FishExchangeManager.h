#pragma once

#include "engine/base/Instance.h"
#include "game/event/FoodExchangeManagerBase.h"

namespace dov {

/// The fish trader, a visitor of the home. She takes one kind of meat and brings back its price in fish, or
/// in meat if the player knows fewer than two fish.
class FishExchangeManager final : public Instance<FishExchangeManager>, public FoodExchangeManagerBase {
  public:
    FishExchangeManager();
    std::vector<Foods*> getWantedFoods() const override;

  private:
    void promiseReturn(const FoodList& given) override;
    FoodList promisedReturn() const override;
};

}  // namespace dov
