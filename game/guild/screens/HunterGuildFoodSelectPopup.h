#pragma once

#include <vector>

#include "game/ui/AnswerWait.h"
#include "game/ui/PickerPopup.h"

namespace dov {

class Foods;

/// Lets the player choose the meat or vegetable to share with friends, among those that the player ever had.
class HunterGuildFoodSelectPopup final : public Made<HunterGuildFoodSelectPopup, PickerPopup> {
  public:
    enum class FoodType { meat, vegetable };

    /// `current` is the food that is shared now, and may be null.
    bool init(FoodType type, const Foods* current);

  private:
    int choiceCount() const override { return static_cast<int>(foods.size()); }
    Choice choiceAt(int index) const override;
    void pick(int index) override;
    void send(int foodId);
    void showSuccess();

    FoodType foodType = FoodType::meat;
    std::vector<Foods*> foods;
    const Foods* currentFood = nullptr;
    AnswerWait answer;
};

}  // namespace dov
