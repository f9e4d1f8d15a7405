/*
 * Puts an empty label on the balloon picture, and later blanks the text and changes the picture
 * when a surprise replaces the dots.
 */
#include "game/hunt/screens/HuntTextBalloon.h"

#include "game/ui/Kit.h"

namespace dov {

bool HuntTextBalloon::init() {
    if (!Sprite::init("images/hunt_event_popup.png")) return false;
    label = kit::text(this, "", size().center() + Vec2{-5, 5}, {.size = 24, .spacing = -8});
    return true;
}

void HuntTextBalloon::showExclamation() {
    showText("");
    setPicture("images/hunt_event_popup_surprise.png");
}

}  // namespace dov
