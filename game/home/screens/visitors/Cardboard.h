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

  private:
    void open();
    void showItems();
    /// A point of the box, as fractions of its size, in its parent.
    Vec2 inParentAt(Vec2 fraction) const;

    bool canTap = false;
};

}  // namespace dov
