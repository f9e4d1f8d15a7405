/*
 * A bubble picture with a line of text, which callForCheck hangs on a building and keeps moving.
 */
#include "game/home/screens/buildings/HomeNotifPopupSprite.h"

#include "game/ui/Kit.h"

namespace dov {

bool HomeNotifPopupSprite::init(const std::string& text) {
    if (!Sprite::init("images/home_notification_popup.png")) return false;
    kit::text(this, text, {size().width / 2, 25}, 20, colors::white);
    return true;
}

Node* HomeNotifPopupSprite::callForCheck(Node& building, Vec2 at) {
    const ref<HomeNotifPopupSprite> bubble = create("CHECK");
    if (!bubble) return nullptr;
    bubble->setPosition(at);
    building.addChild(bubble);
    const Act up = moveBy(0.8f, {0, 10});
    // Rises 10 in 0.8 s and sinks again in 0.8 s, so each round ends at `at` and the bubble
    // doesn't drift.
    bubble->run(sequence(up, up.reversed()).forever());
    return bubble;
}

}  // namespace dov
