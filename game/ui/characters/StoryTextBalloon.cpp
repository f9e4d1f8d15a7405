#include "game/ui/characters/StoryTextBalloon.h"

#include "engine/scene/Timers.h"
#include "game/ui/Kit.h"

namespace dov {
namespace {

constexpr int dotCount = 3;
const char* const dotTimer = "DotAnimation";

}  // namespace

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
    label->setText("・・・");
    timers().every(dotTimer, 0.2, [this] {
        showDots(dots);
        dots = (dots + 1) % (dotCount + 1);
    });
}

void StoryTextBalloon::showDots(int count) {
    for (int i = 0; i < dotCount; ++i) label->letter(i)->setVisible(i < count);
}

void StoryTextBalloon::showExclamation() {
    timers().cancel(dotTimer);
    label->setFontSize(32);
    label->setOutline(kit::brown, 0);
    label->setText("！");
}

}  // namespace dov
