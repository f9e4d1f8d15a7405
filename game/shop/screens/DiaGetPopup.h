#pragma once

#include "game/ui/PictureMessagePopup.h"

namespace dov {

/// Dia were received. It only says so: a rule has paid them.
class DiaGetPopup final : public Made<DiaGetPopup, PictureMessagePopup> {
  public:
    bool init(const std::string& title, const std::string& body) {
        return PictureMessagePopup::init(title, body, "images/common_alert_withimage_diamond.png",
                                         {.sound = "sounds/16_se_bonus.mp3"});
    }
};

}  // namespace dov
