#pragma once

#include "game/trap/screens/TrapListPopup.h"

namespace dov {

/// The popup of the player's traps. A tap installs a trap, even the current one again. Closing the message
/// about that also closes the popup, and makes the trap scene update itself.
class TrapSelectScene final : public Made<TrapSelectScene, TrapListPopup> {
  public:
    bool init();
};

}  // namespace dov
