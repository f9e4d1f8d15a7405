/*
 * Shows the rustling word in an endless loop: it fades in, plays its section, fades out and starts
 * again at the next of three places.
 */
#include "game/trap/screens/TrapOnomatope.h"

#include <iterator>

#include "game/app/SoundManager.h"

namespace dov {
namespace {

constexpr Vec2 places[] = {{288, 916}, {268, 686}, {629, 771}};
constexpr float fadeTime = 0.2f;
constexpr const char* rustle = "sounds/8_se_bush.mp3";

}  // namespace

bool TrapOnomatope::init() {
    if (!SACBase::init("animation/sac/trap_onomatope.sam")) return false;
    playSection("wait", true);
    return true;
}

void TrapOnomatope::startAnimation() {
    setPosition(places[nextPlace]);
    // The index runs 0, 1, 2 and then 0 again.
    nextPlace = (nextPlace + 1) % std::size(places);
    setOpacity(0);
    run(fadeIn(fadeTime));
    SoundManager::playSE(rustle);
    playSection("start", [this] {
        SoundManager::playSE(rustle);
        // The restart waits for the fade, so the word changes its place unseen.
        run(sequence(fadeOut(fadeTime), call([this] { startAnimation(); })));
    });
}

}  // namespace dov
