#include "game/ui/BadgeSprite.h"

#include "game/ui/Kit.h"

namespace dov {

bool BadgeSprite::init(int count) {
    if (!Sprite::init("images/common_notification_bg.png")) return false;
    label = kit::text(this, "", size().center(), 20, colors::white);
    setNum(count);
    return true;
}

void BadgeSprite::setNum(int count) {
    num = count;
    label->setText(std::to_string(count));
    setVisible(count > 0);
}

bool NewSprite::init() { return Sprite::init("images/common_icon_new.png"); }

void NewSprite::onEnter() {
    Sprite::onEnter();
    // The pulse starts here and not in `init`, because the screen sets the scale in between.
    if (std::exchange(isPulsing, true)) return;
    const Act grow = scaleBy(0.25f, 1.1f);
    run(sequence(grow, grow.reversed()).forever());
}

}  // namespace dov
