#include "game/shop/screens/DiaGetPopup.h"

#include "game/app/Messages.h"

namespace dov {

void tellDiaReceived(const std::string& title, const std::string& body) {
    DiaGetPopup::create(title, body)->show();
}

}  // namespace dov
