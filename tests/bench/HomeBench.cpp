#include "desktop/PreparedPlayer.h"
#include "engine/java/Java.h"
#include "engine/scene/Director.h"
#include "game/home/Events.h"
#include "game/ui/Routes.h"
#include "tests/bench/Frames.h"

namespace dov {
namespace {

/// The last home with 100 things on its floor and every visitor at once, in the sky and on the ground.
ref<Scene> crowdedHome() {
    director().setDesignSize({852, 1136});  // the figures have fixed places in it
    preparedPlayer::load("late");
    for (const char* line : {"floor 0..4,501..505 10", "value has_cardboard 1", "time next_morning_bonus -10",
                             "time next_fever_time -10", "time next_vegebonus_time -10"})
        preparedPlayer::apply(line);
    java::answerWith("AdmobManager", "canShowInterstitial", true);
    ref<Scene> scene = routes::home();
    using Item = events::DebugMenuItem;
    for (const int item :
         {Item::ufo, Item::airship, Item::airplane, Item::bird, Item::foodTrader, Item::guildAssistant})
        events::homeDebugMenuTapped.send({item});
    return scene;
}

BENCH("frame-home", bench::onNewSave(bench::ownShare(crowdedHome)), 1.0)
BENCH("frame-home-longest", bench::onNewSave(bench::longestOwnShare(crowdedHome)), 8.0)

}  // namespace
}  // namespace dov
