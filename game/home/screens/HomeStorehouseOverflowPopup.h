#pragma once

namespace dov {

/// Tells the player that the storehouse is full and offers the way there. Whatever would bring in more food
/// shows it, in any scene, instead of going on.
class HomeStorehouseOverflowPopup {
  public:
    static void show();
};

}  // namespace dov
