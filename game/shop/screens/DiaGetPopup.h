#pragma once

#include "game/ui/PictureMessagePopup.h"

namespace dov {

/// Tells the player about received dia, which have already been paid.
class DiaGetPopup final : public Made<DiaGetPopup, PictureMessagePopup> {
  public:
    bool init(const std::string& title, const std::string& body) {
        return PictureMessagePopup::init(title, body, "images/common_alert_withimage_diamond.png",
                                         {.sound = "sounds/16_se_bonus.mp3"});
    }
};

}  // namespace dov
