#pragma once

#include "engine/graphics/Sprite.h"

namespace dov {

/// The card that is posted for a dish: its picture, name and description.
class FoodShareImg final : public Made<FoodShareImg, Sprite> {
  public:
    bool init(int dishId);
};

}  // namespace dov
