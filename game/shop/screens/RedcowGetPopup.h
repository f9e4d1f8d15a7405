#pragma once

#include "game/ui/PictureMessagePopup.h"

namespace dov {

/// Tells the player about received redcows, which have already been paid.
class RedcowGetPopup final : public Made<RedcowGetPopup, PictureMessagePopup> {
  public:
    bool init(const std::string& title, const std::string& body) {
        return PictureMessagePopup::init(title, body, "images/common_alert_withimage_redcow.png");
    }
};

}  // namespace dov
