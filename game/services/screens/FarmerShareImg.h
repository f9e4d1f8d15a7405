#pragma once

#include "engine/graphics/Sprite.h"

namespace dov {

/// The card that is posted for the farmer: he shows the food that goes with an animal's meat.
class FarmerShareImg final : public Made<FarmerShareImg, Sprite> {
  public:
    bool init(int huntTargetId);
};

}  // namespace dov
