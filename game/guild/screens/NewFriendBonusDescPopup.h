#pragma once

#include "game/ui/PopupBaseLayer.h"

namespace dov {

/// Explains the dia for new friends, and shows how many of the seven payments the player has received.
class NewFriendBonusDescPopup final : public Made<NewFriendBonusDescPopup, PopupBaseLayer> {
  public:
    bool init();
};

}  // namespace dov
