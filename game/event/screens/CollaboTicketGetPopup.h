#pragma once

#include "game/ui/PictureMessagePopup.h"

namespace dov {

/// Announces a costume ticket from a crossover exam. The ticket is already stored.
class CollaboTicketGetPopup final : public Made<CollaboTicketGetPopup, PictureMessagePopup> {
  public:
    bool init(const std::string& title, const std::string& body) {
        return PictureMessagePopup::init(title, body, "images/common_alert_withimage_letter.png");
    }
};

}  // namespace dov
