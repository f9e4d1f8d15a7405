#pragma once

#include "engine/event/Event.h"

namespace dov::events {

/// A reward card has closed.
inline constinit Event<> bonusPopupClosed{"NotifBonusPopupClosed"};
/// A tap on a dialogue box that has shown its text and has no callback.
inline constinit Event<> huntTextBoxProc{"NotifHuntTextBoxProc"};

}  // namespace dov::events
