#pragma once

#include "game/trap/screens/TrapListPopup.h"

namespace dov {

/// The popup of the player's traps. A tap installs a trap, even the current one again, and shows a message.
/// Closing the message also closes the popup and updates the trap scene.
class TrapSelectScene final : public Made<TrapSelectScene, TrapListPopup> {
  public:
    bool init();
};

}  // namespace dov
