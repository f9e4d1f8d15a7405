/*
 * Chooses the dog's animation file by costume and moves the dog in equal hops. The shadow runs a
 * second sequence in step with the first, which cancels the rise and shrinks it.
 */
#include "game/ui/characters/Dog.h"

#include <cmath>

#include "engine/base/Format.h"
#include "engine/widget/Drawing.h"
#include "game/app/SoundManager.h"
#include "game/core/CostumeManager.h"

namespace dov {
namespace {

constexpr float hopSeconds = 0.317f;
constexpr float hopHeight = 20;

/// Up and down again; the other way round for a negative height.
Act hop(float height) {
    const Act up = moveBy(hopSeconds / 2, {0, height});
    return sequence(up, up.reversed()).ease(ease::quadInOut);
}

}  // namespace

bool Dog::init(bool costume) {
    const int worn = costume ? CostumeManager::getInstance()->getCurrentCostumeIdForDog() : 0;
    return SACBase::init(
        costume ? format("animation/sac/dog_costume_%d.sam", worn) : "animation/sac/Dog_common.sam",
        "json/swf/character_1002.json");
}

void Dog::runAnimation(std::function<void()> arrived, float duration, float distance) {
    // This must come first: starting a section creates a new shadow node, the one animated below.
    playSection("run", true);
    constexpr float roundingError = 1e-4f;
    // The number is rounded up, so the run can outlast `duration`: 1 second gives 4 hops, or 1.268
    // seconds. The tolerance keeps exactly two hops' time from becoming three. A duration of 0
    // leaves only the callback.
    const int hops = std::max(0, static_cast<int>(std::ceil(duration / hopSeconds - roundingError)));
    std::vector<Act> way;
    std::vector<Act> onGround;  // the shadow's movement; it shrinks as the dog rises
    for (int i = 0; i < hops; ++i) {
        way.push_back(
            together(moveBy(hopSeconds, {distance / static_cast<float>(hops), 0}).ease(ease::quadInOut),
                     hop(hopHeight)));
        way.push_back(call([] { SoundManager::playSEDogStep(false); }));
        const Act shrink = scaleBy(hopSeconds / 2, 0.5f);
        // The shadow is a child of the dog and would rise with it; the opposite hop keeps it on
        // the ground.
        onGround.push_back(together(hop(-hopHeight), sequence(shrink, shrink.reversed())));
    }
    way.push_back(call(std::move(arrived)));
    run(sequence(std::move(way)));
    if (shadowNode && hops > 0) shadowNode->run(sequence(std::move(onGround)));
}

}  // namespace dov
