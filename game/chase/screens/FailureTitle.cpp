/*
 * Stops the music, adds a dimming layer to the given scene and drops a title into it, with `shown`
 * called as the last step of the title's action.
 */
#include "game/chase/screens/FailureTitle.h"

#include "engine/scene/Director.h"
#include "game/app/SoundManager.h"
#include "game/ui/Kit.h"

namespace dov {

void FailureTitle::dropOn(Node& scene, std::function<void()> shown) {
    constexpr Color dim{65, 50, 35, 102};
    SoundManager::pauseBGM();
    SoundManager::playSEHuntFailed(false);
    const ref<FailureTitle> layer = create(dim);
    scene.addChild(layer, 1);

    const Vec2 center = director().visibleCenter();
    Sprite* const title = kit::picture(layer, "images/hunt_game_fail_title.png", {});
    // Half of both heights puts the title just above the screen: 1000 and 200 give an offset of
    // 600.
    title->setPosition(center + Vec2{0, (director().visibleSize().height + title->size().height) / 2});
    title->run(sequence(moveTo(1, center).ease(ease::bounceOut), delay(1), call(std::move(shown))));
}

}  // namespace dov
