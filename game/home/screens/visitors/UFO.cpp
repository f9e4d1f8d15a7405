/*
 * Shows a UFO that answers its first tap only, with a sound, an event, a cow and a promise made
 * through `dogPromises`. The cow is a child of the UFO and cleans itself up.
 */
#include "game/home/screens/visitors/UFO.h"

#include "game/app/SoundManager.h"
#include "game/dog/DogPromises.h"
#include "game/home/Events.h"
#include "game/home/screens/visitors/Cow.h"

namespace dov {

bool UFO::init() {
    if (!SACBase::init("animation/sac/ufo.sam")) return false;
    SoundManager::playSEUFOMove(false);
    playSection("wait", true);
    return true;
}

void UFO::onTouchEnded(const Touch&) {
    if (!isTapped || std::exchange(hasBeamed, true)) return;
    SoundManager::playSEUFOBeam(false);
    events::homeUfoTapped.send();
    playSection("tap", false);
    beamUpCow();
    dogPromises::promiseFromUfo();
}

void UFO::beamUpCow() {
    constexpr float seconds = 3;
    constexpr float way = 150;
    const ref<Cow> cow = Cow::create();
    if (!cow) return;
    cow->setPosition(size().width / 2, -way);
    addChild(cow);
    // The cow rises from 150 below the UFO's origin to y = 0 while it fades and turns upside down,
    // then removes itself.
    cow->run(sequence(together(moveBy(seconds, {0, way}), fadeOut(seconds), rotateTo(seconds, 180)),
                      removeSelf()));
}

}  // namespace dov
