#pragma once

#include "engine/graphics/NineSlice.h"

namespace dov {

class DogPower;

/// A row in the list of the dog's powers: the power's effect, its level and the price of the next level.
class DogPowerupCell final : public Made<DogPowerupCell, NineSlice> {
  public:
    bool init(const DogPower& power);

  private:
    void addPrice(int tickets);
    void addLevel(int level);
};

}  // namespace dov
