#pragma once

#include "game/core/Foods.h"
#include "game/ui/FoodPicture.h"
#include "game/ui/PickerPopup.h"

namespace dov {

/// What a row of the trader's list shows: a food with its stock, in red when there is none.
struct FoodExchangeSelectCell : PickerPopup::Choice {
    FoodExchangeSelectCell(const Foods& food, bool isInSlot)
        : Choice{.picture = kit::foodFile(food.getId()),
                 .name = format("%s x %d", food.getName(), food.getOwnNum()),
                 .checked = isInSlot,
                 .color = food.getOwnNum() < 1 ? kit::red : kit::brown} {}
};

}  // namespace dov
