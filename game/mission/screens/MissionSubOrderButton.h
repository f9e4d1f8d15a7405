#pragma once

#include "game/ui/TouchableSprite.h"

namespace dov {

/// The card of the spot orders, with an icon for each open slot that is ticked when its order can be served.
/// It is inactive until the opening tutorial is over.
class MissionSubOrderButton final : public Made<MissionSubOrderButton, TouchableScale9Sprite> {
  public:
    bool init();
    void onTouchEnded(const Touch& touch) override;

  private:
    void addSlots();
};

}  // namespace dov
