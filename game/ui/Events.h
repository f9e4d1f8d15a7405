#pragma once

#include "engine/event/Event.h"

namespace dov::events {

/// A reward card is gone.
inline constinit Event<> bonusPopupClosed{"NotifBonusPopupClosed"};
/// A tap on a dialogue box that had nothing to say any more.
inline constinit Event<> huntTextBoxProc{"NotifHuntTextBoxProc"};

}  // namespace dov::events
