#pragma once

#include <functional>

#include "game/event/FoodExchangeManagerBase.h"
#include "game/ui/PickerPopup.h"

namespace dov {

/// Lists the foods that a trader takes. A food that has run out or is already in a slot can't be picked.
class FoodExchangeSelectPopup final : public Made<FoodExchangeSelectPopup, PickerPopup> {
  public:
    using Picked = std::function<void(int foodId)>;
    bool init(FoodExchangeManagerBase::FoodList inSlots, const FoodExchangeManagerBase& trader,
              Picked onPick);

  private:
    int choiceCount() const override { return static_cast<int>(foods.size()); }
    Choice choiceAt(int index) const override;
    void pick(int index) override;
    bool isChosen(const Foods& food) const;

    std::vector<Foods*> foods;
    FoodExchangeManagerBase::FoodList chosen;
    Picked picked;
};

}  // namespace dov
