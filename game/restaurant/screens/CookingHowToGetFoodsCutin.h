#pragma once

#include <vector>

#include "game/core/Foods.h"
#include "game/ui/HowToGetCutin.h"

namespace dov {

/// Tells where each ingredient of a dish comes from.
class CookingHowToGetFoodsCutin final : public Made<CookingHowToGetFoodsCutin, HowToGetCutin> {
  public:
    bool init(const std::vector<Foods::Stuff>& stuffs);
};

}  // namespace dov
