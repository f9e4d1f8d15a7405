#pragma once

#include "game/ui/PictureMessagePopup.h"

namespace dov {

/// Redcows were received. It only says so: a rule has handed them over.
class RedcowGetPopup final : public Made<RedcowGetPopup, PictureMessagePopup> {
  public:
    bool init(const std::string& title, const std::string& body) {
        return PictureMessagePopup::init(title, body, "images/common_alert_withimage_redcow.png");
    }
};

}  // namespace dov
