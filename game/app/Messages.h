#pragma once

#include <functional>
#include <string>

namespace dov {

/// How a rule tells the player something without knowing any screen: a message box with an OK button over
/// whatever is shown. `closed` runs when the player has dismissed it. The kit's AlertView provides the body.
void tellPlayer(const std::string& title, const std::string& body, std::function<void()> closed = {});
/// The same for dia that a rule has paid. DiaGetPopup provides the body.
void tellDiaReceived(const std::string& title, const std::string& body);

}  // namespace dov
