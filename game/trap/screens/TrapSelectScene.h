#pragma once

#include "game/trap/screens/TrapListPopup.h"

namespace dov {

/// The popup of the player's traps. A tap installs a trap, even the current one again. A message confirms it;
/// when the player closes the message, the popup closes too and the trap scene is updated.
class TrapSelectScene final : public Made<TrapSelectScene, TrapListPopup> {
  public:
    bool init();
};

}  // namespace dov
