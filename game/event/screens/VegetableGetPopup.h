#pragma once

#include "game/ui/FoodPicture.h"
#include "game/ui/PictureMessagePopup.h"

namespace dov {

/// One kind of food was received. It only says so: a rule has handed it over.
class VegetableGetPopup final : public Made<VegetableGetPopup, PictureMessagePopup> {
  public:
    bool init(int foodId, const std::string& title, const std::string& body, const std::string& note = {}) {
        return PictureMessagePopup::init(title, body, kit::foodFile(foodId), {.note = note});
    }
};

}  // namespace dov
