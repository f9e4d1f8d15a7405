#pragma once

#include "game/core/Foods.h"
#include "game/ui/FoodPicture.h"
#include "game/ui/PickerPopup.h"

namespace dov {

/// A row of the foods that can be shared. The one that is shared now is checked.
struct HunterGuildFoodSelectCell : PickerPopup::Choice {
    HunterGuildFoodSelectCell(const Foods& food, bool isCurrent)
        : Choice{kit::foodFile(food.getId()), food.getName(), isCurrent} {}
};

}  // namespace dov
