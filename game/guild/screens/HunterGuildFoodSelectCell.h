#pragma once

#include "game/core/Foods.h"
#include "game/ui/FoodPicture.h"
#include "game/ui/PickerPopup.h"

namespace dov {

/// A row in the list of foods to share. The current one has a check mark.
struct HunterGuildFoodSelectCell : PickerPopup::Choice {
    HunterGuildFoodSelectCell(const Foods& food, bool isCurrent)
        : Choice{kit::foodFile(food.getId()), food.getName(), isCurrent} {}
};

}  // namespace dov
