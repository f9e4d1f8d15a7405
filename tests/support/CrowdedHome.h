#pragma once

#include <initializer_list>

#include "desktop/PreparedPlayer.h"
#include "engine/java/Java.h"
#include "engine/scene/Scene.h"
#include "game/home/Events.h"
#include "game/ui/Routes.h"

namespace dov::tests {

/// The home of the loaded player with the mole, the farmer, the guild's box and the chef's bone, and with
/// these visitors of `events::DebugMenuItem`.
inline ref<Scene> crowdedHome(std::initializer_list<int> visitors) {
    for (const char* line : {"value has_cardboard 1", "time next_morning_bonus -10",
                             "time next_fever_time -10", "time next_vegebonus_time -10"})
        preparedPlayer::apply(line);
    ref<Scene> scene = routes::home();
    for (const int visitor : visitors) events::homeDebugMenuTapped.send({visitor});
    return scene;
}

/// The slowest home to draw: the last one, with 100 things on its floor and many visitors at once.
inline ref<Scene> busiestHome() {
    using Item = events::DebugMenuItem;
    preparedPlayer::load("late");
    preparedPlayer::apply("floor 0..4,501..505 10");
    java::answerWith("AdmobManager", "canShowInterstitial", true);
    return crowdedHome(
        {Item::ufo, Item::airship, Item::airplane, Item::bird, Item::foodTrader, Item::guildAssistant});
}

}  // namespace dov::tests
