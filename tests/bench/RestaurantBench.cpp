#include "desktop/PreparedPlayer.h"
#include "engine/scene/Timers.h"
#include "game/restaurant/screens/TabBaseScene.h"
#include "tests/bench/Frames.h"

namespace dov {
namespace {

/// A well-stocked restaurant whose four tabs are opened in turn, one every ten frames.
ref<Scene> changingTabs() {
    preparedPlayer::load("late");
    const ref<TabBaseScene> restaurant = TabBaseScene::create();
    restaurant->timers().every("tabs", 1.0 / 6, [tabs = restaurant.get(), turn = 0]() mutable {
        tabs->setTabWithTag(static_cast<TabTag>(TabCooking + ++turn % 4));
    });
    ref<Scene> scene = Scene::create();
    scene->addChild(restaurant);
    return scene;
}

BENCH("change-tabs", bench::onNewSave(bench::longestOwnShare(changingTabs)), 33.0)

}  // namespace
}  // namespace dov
