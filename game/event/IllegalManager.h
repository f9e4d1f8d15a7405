#pragma once

namespace dov {

/// Remembers that the device's clock was turned back, until the title screen has said so.
class IllegalManager {
  public:
    static bool shouldShowTimeWarning();
    static void changeTimeWarningFlag(bool isDue);
};

}  // namespace dov
