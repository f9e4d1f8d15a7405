#pragma once

#include "engine/event/Event.h"

namespace dov::events {

/// This device's backup was taken over on another one, and: it is valid again.
inline constinit Event<> showBackupDidUsePopup{"kNotifShowBackupDidUsePopup"};
inline constinit Event<> hideBackupDidUsePopup{"kNotifHideBackupDidUsePopup"};

}  // namespace dov::events
