#pragma once

#include <string>

#include "game/app/LocalizedString.h"
#include "game/ui/AlertView.h"

namespace dov {

/// PENDING(popups): what a button says whose popup is still to come.
inline void showPendingPopup(const std::string& name) {
    AlertView::showMessageBox(name, LocalizedString("pending_popup_body", "ただいま準備中だわん！"));
}

}  // namespace dov
