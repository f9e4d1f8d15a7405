#pragma once

#include "engine/graphics/NineSlice.h"

namespace dov {

class DogPower;

/// One of the dog's powers in their list: what it does, its level and the price of the next one.
class DogPowerupCell final : public Made<DogPowerupCell, NineSlice> {
  public:
    bool init(const DogPower& power);

  private:
    void addPrice(int tickets);
    void addLevel(int level);
};

}  // namespace dov
