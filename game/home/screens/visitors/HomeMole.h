#pragma once

#include "game/home/screens/HomeObject.h"
#include "game/ui/characters/SACBase.h"

namespace dov {

/// The mole that looks out of the ground once a day. At a tap it digs up the morning's present and leaves.
class HomeMole : public Made<HomeMole, SACBase>, public HomeObject {
  public:
    bool init();
    void onTouchEnded(const Touch& touch) override;

  private:
    void startMoleBonusAnimation();
    void digOut();
    void getBonus();
    void leave();
};

}  // namespace dov
