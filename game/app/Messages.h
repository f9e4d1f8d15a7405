#pragma once

#include <functional>
#include <string>

namespace dov {

/// For managers, which know no screens: shows a message box with an OK button over the current screen.
/// `closed` runs when the player dismisses it. AlertView.cpp implements it.
void tellPlayer(const std::string& title, const std::string& body, std::function<void()> closed = {});
/// Tells the player about dia that a manager has paid. DiaGetPopup.cpp implements this.
void tellDiaReceived(const std::string& title, const std::string& body);

}  // namespace dov
