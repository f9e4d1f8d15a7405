/*
 * Creates the icons together and staggers them by a growing delay, so that they take off one by
 * one and report their landings separately.
 */
#include "game/ui/effects/IconFlight.h"

#include "engine/graphics/Sprite.h"
#include "engine/scene/Director.h"
#include "game/app/SoundManager.h"

namespace dov {

void IconFlight::start(Node& sky, int icons, Vec2 target, std::function<void(int)> landed) const {
    for (int i = 0; i < icons; ++i) {
        const ref<Sprite> icon = Sprite::create(picture);
        if (!icon) return;
        icon->setPosition(director().visibleCenter());
        icon->setScale(2);
        icon->setOpacity(0);
        sky.addChild(icon);
        // With an interval of 0.1 and a flight of 0.5 seconds, icon 3 starts after 0.3 and lands
        // after 0.8 seconds.
        icon->run(sequence(delay(interval * static_cast<float>(i)),
                           together(jumpTo(seconds, target, -150, 1), scaleTo(seconds, 1), fadeIn(0.3f)),
                           call([i, landed, sound = sound] {
                               SoundManager::playSE(sound);
                               landed(i);
                           }),
                           removeSelf()));
    }
}

}  // namespace dov
