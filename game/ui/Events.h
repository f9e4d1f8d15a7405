#pragma once

#include "engine/event/Event.h"

namespace dov::events {

/// A reward card has closed. HuntSuccessPopup doesn't send this.
inline constinit Event<> bonusPopupClosed{"NotifBonusPopupClosed"};
/// The player tapped a dialogue box that has shown its whole text and has no callback.
inline constinit Event<> huntTextBoxProc{"NotifHuntTextBoxProc"};

}  // namespace dov::events
