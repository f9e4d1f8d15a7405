#include "game/hunt/screens/HuntTextBalloon.h"

#include "engine/scene/Timers.h"
#include "game/ui/Kit.h"

namespace dov {
namespace {

const char* const dotTimer = "DotAnimation";
constexpr int dotCount = 3;

}  // namespace

bool HuntTextBalloon::init() {
    if (!Sprite::init("images/hunt_event_popup.png")) return false;
    label = kit::text(this, "", size().center() + Vec2{-5, 5}, {.size = 24, .spacing = -8});
    return true;
}

void HuntTextBalloon::showDotAnimation() {
    label->setText("・・・");
    timers().every(dotTimer, 0.2, [this, shown = 0]() mutable {
        showDots(shown);
        shown = (shown + 1) % (dotCount + 1);
    });
}

void HuntTextBalloon::showDots(int count) {
    for (int i = 0; i < dotCount; ++i) {
        if (Node* const dot = label->letter(i)) dot->setVisible(i < count);
    }
}

void HuntTextBalloon::showExclamation() {
    timers().cancel(dotTimer);
    label->setText("");
    setPicture("images/hunt_event_popup_surprise.png");
}

}  // namespace dov
