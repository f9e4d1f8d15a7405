#pragma once

#include <functional>
#include <string>

namespace dov {

/// Shows a message box with an OK button, for managers, which can't include screens. `closed` runs when the
/// player closes it. Defined in AlertView.cpp.
void tellPlayer(const std::string& title, const std::string& body, std::function<void()> closed = {});
/// Shows a popup for dia that the player has just received. Defined in DiaGetPopup.cpp.
void tellDiaReceived(const std::string& title, const std::string& body);

}  // namespace dov
