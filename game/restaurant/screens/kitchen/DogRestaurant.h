#pragma once

#include "game/restaurant/screens/DogOnWindow.h"

namespace dov {

/// The dog at the restaurant's kitchen window. He barks when tapped. A mark beside him shows that he has a
/// tip for the player.
class DogRestaurant final : public Made<DogRestaurant, DogOnWindow> {
  public:
    bool init();
    void onTouchEnded(const Touch& touch) override;

  private:
    void refresh();

    Sprite* hint = nullptr;
};

}  // namespace dov
