#pragma once

namespace dov {

/// Tells the player that the storehouse is full and offers to open it. Shown instead of an action that would
/// bring in more food.
class HomeStorehouseOverflowPopup {
  public:
    static void show();
};

}  // namespace dov
