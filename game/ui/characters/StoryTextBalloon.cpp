#include "game/ui/characters/StoryTextBalloon.h"

#include "game/ui/Kit.h"

namespace dov {

bool StoryTextBalloon::init(BalloonType type) {
    if (!Sprite::init(type == BalloonType::left ? "images/talk_popup_left.png"
                                                : "images/talk_popup_right.png"))
        return false;
    label = kit::text(this, "", size().center() + Vec2{-2, 5}, 32);
    return label != nullptr;
}

void StoryTextBalloon::showDotAnimation() {
    // The font's dots are small and square; a thick outline makes them round.
    label->setFontSize(16);
    label->setSpacing(3);
    label->setOutline(kit::brown, 4);
    DotBalloon::showDotAnimation();
}

void StoryTextBalloon::showExclamation() {
    label->setFontSize(32);
    label->setOutline(kit::brown, 0);
    showText("！");
}

}  // namespace dov
