#pragma once

namespace dov {

/// When the farmer comes by and offers his field to the dog: about every six hours.
class VegeBonusManager {
  public:
    static bool canShowVegeBonus();
    static void setNextVegeTime();
};

}  // namespace dov
