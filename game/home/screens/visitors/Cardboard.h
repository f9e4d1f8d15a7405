#pragma once

#include "game/ui/characters/SACBase.h"

namespace dov {

/// The box in which the guild's gifts of the day arrive. It waits in the home, from visit to visit, until a
/// tap opens it.
class Cardboard : public Made<Cardboard, SACBase> {
  public:
    bool init();
    bool getCanTap() const { return canTap; }
    void setCanTap(bool on) { canTap = on; }
    /// Slides there, raising dust, and can be tapped when it has arrived.
    void startAnimation(Vec2 target);

    void onTouchEnded(const Touch& touch) override;

    /// How a box or a basket goes once it is open: with a chime and puffs of smoke it fades away.
    static void burst(Node& box);

  private:
    void open();
    void showItems();

    bool canTap = false;
};

}  // namespace dov
