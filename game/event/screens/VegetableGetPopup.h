#pragma once

#include "game/ui/FoodPicture.h"
#include "game/ui/PictureMessagePopup.h"

namespace dov {

/// Announces one kind of food that the player has received. The food is already stored.
class VegetableGetPopup final : public Made<VegetableGetPopup, PictureMessagePopup> {
  public:
    bool init(int foodId, const std::string& title, const std::string& body, const std::string& note = {}) {
        return PictureMessagePopup::init(title, body, kit::foodFile(foodId), {.note = note});
    }
};

}  // namespace dov
