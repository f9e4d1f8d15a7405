#pragma once

#include "game/trap/screens/TrapListPopup.h"

namespace dov {

/// The popup of the player's traps. A tap installs one, also the one that is there; the message about that
/// closes the popup, and the trap scene hears it, too.
class TrapSelectScene final : public Made<TrapSelectScene, TrapListPopup> {
  public:
    bool init();
};

}  // namespace dov
