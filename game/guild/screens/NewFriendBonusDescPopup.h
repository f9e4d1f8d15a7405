#pragma once

#include "game/ui/PopupBaseLayer.h"

namespace dov {

/// Explains the dia for new friends, and shows for how many of the seven the player has received them.
class NewFriendBonusDescPopup final : public Made<NewFriendBonusDescPopup, PopupBaseLayer> {
  public:
    bool init();
};

}  // namespace dov
