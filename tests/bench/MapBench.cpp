#include <cmath>

#include "desktop/PreparedPlayer.h"
#include "engine/event/InputRouter.h"
#include "engine/scene/Timers.h"
#include "game/ui/Routes.h"
#include "tests/bench/Frames.h"

namespace dov {
namespace {

/// The map, dragged back and forth over its last three pages without a pause.
ref<Scene> scrolledMap() {
    preparedPlayer::load("late");
    ref<Scene> scene = routes::map();
    scene->timers().every("finger", 0, [frame = 0]() mutable {
        const Vec2 finger{426 + 850 * (1 - std::cos(static_cast<float>(frame) / 20)), 500};
        if (frame++ == 0) {
            InputRouter::get().touchBegan(0, finger);
        } else {
            InputRouter::get().touchMoved(0, finger);
        }
    });
    return scene;
}

BENCH("frame-map", bench::onNewSave(bench::ownShare(scrolledMap)), 1.0)
BENCH("frame-map-longest", bench::onNewSave(bench::longestOwnShare(scrolledMap)), 8.0)

}  // namespace
}  // namespace dov
