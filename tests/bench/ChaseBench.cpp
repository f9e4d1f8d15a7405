/*
 * Measures the average and the longest frame of a chase that plays itself. fastChase stretches the
 * stage before the scene is built, finds the field in the scene's tree and has a timer move it
 * along a way worked out beforehand.
 */
#include "desktop/PreparedPlayer.h"
#include "engine/scene/Timers.h"
#include "game/chase/StageManager.h"
#include "game/chase/screens/ChaseStageLayer.h"
#include "game/ui/Routes.h"
#include "tests/bench/Frames.h"
#include "tests/support/Chasing.h"

namespace dov {
namespace {

/// A chase in which the dog takes ten steps a second and never reaches the animal.
ref<Scene> fastChase() {
    preparedPlayer::load("late");
    const ref<Stage> stage = StageManager::getStage(32);
    stage->setDistance(3000);
    ref<Scene> scene = routes::chase(16, HuntEventManager::wholeField, stage);
    scene->forEachBelow([&](Node& node) {
        auto* const field = dynamic_cast<ChaseStageLayer*>(&node);
        if (!field) return;
        field->setState(ChaseStageLayer::GAME_STATE::ready);
        // The 360 frames of a benchmark last six seconds and take about 60 steps; `at` throws if
        // the way is shorter.
        scene->timers().every("thumbs", 0.1, [field, way = wayThrough(*stage), steps = size_t{0}]() mutable {
            using MoveDir = ChaseStageLayer::MoveDir;
            field->move(way.at(steps++) == stepLeft ? MoveDir::left : MoveDir::right);
        });
    });
    return scene;
}

BENCH("frame-chase", bench::onNewSave(bench::ownShare(fastChase)), 1.0)
BENCH("frame-chase-longest", bench::onNewSave(bench::longestOwnShare(fastChase)), 8.0)

}  // namespace
}  // namespace dov
