/*
 * Measures the longest frame while the restaurant switches to the book's tab and opens four lists.
 * leafedBook prepares the player first, then builds the scene and puts all eight steps on its
 * timers, so they run as the benchmark plays its frames.
 */
#include "desktop/PreparedPlayer.h"
#include "engine/scene/Timers.h"
#include "game/core/FoodManager.h"
#include "game/progress/screens/book/NoteListScene.h"
#include "game/restaurant/screens/TabBaseScene.h"
#include "game/ui/Routes.h"
#include "tests/bench/Frames.h"

namespace dov {
namespace {

/// Opens the collection book and four of its lists in turn, after the warm-up frames.
ref<Scene> leafedBook() {
    preparedPlayer::load("complete");
    preparedPlayer::apply("value did_unlock_final_goal_reward 1");
    preparedPlayer::apply("finds 1..12 1");
    for (Foods* food : FoodManager::getInstance()->getAllResources()) food->updateNum(1);
    ref<Scene> scene = routes::restaurant(routes::Tab::cooking);
    auto* const restaurant = dynamic_cast<TabBaseScene*>(scene->children()[0].get());
    double time = 1.2;
    // `time` is the running total: the first list's two steps come at 1.2 and 1.4, the second's at
    // 2.1 and 2.3. It also names the timer, which gives each step its own.
    const auto then = [&](double seconds, std::function<void()> step) {
        scene->timers().once(std::to_string(time), time, std::move(step));
        time += seconds;
    };
    for (const NoteType kind : {NoteTypeDishes, NoteTypeFoods, NoteTypeTargets, NoteTypeSound}) {
        then(0.2, [=] { restaurant->setTabWithTag(TabNote); });
        then(0.7, [=] { restaurant->changeLayer(NoteListScene::create(kind), TabNoteList); });
    }
    return scene;
}

BENCH("open-book", bench::onNewSave(bench::longestOwnShare(leafedBook)), 33.0)

}  // namespace
}  // namespace dov
