#pragma once

#include "engine/graphics/Sprite.h"

namespace dov {

/// The speech balloon of an order's client. Its position is that of its tip, at the right edge. The balloon
/// pops up a moment after it has entered the scene. The caller adds the text.
class ClientBalloon final : public Made<ClientBalloon, Sprite> {
  public:
    bool init() {
        if (!Sprite::init("images/restaurant_mission_main_character_popup.png")) return false;
        setAnchor({1, 0.5f});
        setScale(0);
        run(sequence(delay(0.6f), together(fadeIn(0.2f), scaleTo(0.2f, 1).ease(ease::backOut))));
        return true;
    }
};

}  // namespace dov
