#pragma once

#include "game/ui/PictureMessagePopup.h"

namespace dov {

/// A crossover exam has brought a ticket for a costume. It only says so: a rule has handed it over.
class CollaboTicketGetPopup final : public Made<CollaboTicketGetPopup, PictureMessagePopup> {
  public:
    bool init(const std::string& title, const std::string& body) {
        return PictureMessagePopup::init(title, body, "images/common_alert_withimage_letter.png");
    }
};

}  // namespace dov
