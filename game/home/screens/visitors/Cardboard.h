#pragma once

#include "game/ui/characters/SACBase.h"

namespace dov {

/// The box in which the guild's gifts arrive. It waits in the home, from visit to visit, until a tap opens
/// it.
class Cardboard : public Made<Cardboard, SACBase> {
  public:
    bool init();
    bool getCanTap() const { return canTap; }
    void setCanTap(bool on) { canTap = on; }
    /// Slides to `target`, raising dust. The box can be tapped once it has arrived.
    void startAnimation(Vec2 target);

    void onTouchEnded(const Touch& touch) override;

    /// Removes an opened box or basket: it fades away with a chime and puffs of smoke.
    static void burst(Node& box);

  private:
    void open();
    void showItems();

    bool canTap = false;
};

}  // namespace dov
