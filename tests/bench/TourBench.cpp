/*
 * Leads the game through its scenes to find slow frames and growing memory. stops lists the
 * visits, and a Stop only starts a change of scene; the frames that the Tour plays afterwards
 * carry it out. longestFrame plays them at real pace with a FrameWatch, while walk steps through
 * them without waiting. The three benchmarks each make a Tour of their own, whose session must
 * have started before a stop can be visited.
 */
#include <malloc.h>
#include <unistd.h>

#include <cstdio>
#include <cstdlib>
#include <fstream>
#include <stdexcept>

#include "desktop/GameCommands.h"
#include "desktop/Session.h"
#include "engine/graphics/Texture.h"
#include "engine/scene/Director.h"
#include "game/app/screens/SplashGameScene.h"
#include "game/arena/CollaborationCookingArenaManager.h"
#include "game/arena/CookingArenaManager.h"
#include "game/chase/ArenaManager.h"
#include "game/chase/StageManager.h"
#include "game/chase/screens/exam/ArenaStageScene.h"
#include "game/event/VegeBonusManager.h"
#include "game/event/screens/farmer/VegeBonusScene.h"
#include "game/guild/screens/HunterGuildWaitingScene.h"
#include "game/hunt/HuntEventManager.h"
#include "game/hunt/screens/HuntSoloScene.h"
#include "game/mission/screens/MissionDetailScene.h"
#include "game/mission/screens/MissionSubDetailScene.h"
#include "game/progress/screens/book/NoteListScene.h"
#include "game/restaurant/screens/TabBaseScene.h"
#include "game/services/WebPages.h"
#include "game/trap/screens/TrapSelectScene.h"
#include "game/ui/Routes.h"
#include "game/ui/SceneChange.h"
#include "tests/bench/Bench.h"
#include "tests/bench/FrameWatch.h"

namespace dov {
namespace {

constexpr double megabyte = 1 << 20;
// walk compares names by address, so the list must use this constant and not a literal with the
// same text.
constexpr const char* costumeChange = "costume change";

struct Stop {
    // Kept as a pointer, so the text must outlive the Stop, as a literal does.
    const char* name;
    std::function<void()> go;
};

/// Changes the scene with the game's shortest fade, which leaves the least time for loading.
Stop scene(const char* name, std::function<ref<Scene>()> make) {
    // make runs when the stop is visited, not when the list is built, so the loading falls into
    // the stop's first measured frame.
    return {name, [make] { fadeTo(make(), 0.2f); }};
}

/// Opens a page of the restaurant, which must be the running scene.
Stop page(const char* name, TabTag tag, std::function<ref<TabChild>()> make) {
    return {name, [=] {
                // The stop before must have opened the restaurant, as the list arranges it. A
                // first child of another type makes the cast to a reference throw std::bad_cast.
                Node& restaurant = *director().runningScene()->children().at(0);
                dynamic_cast<TabBaseScene&>(restaurant).changeLayer(make(), tag);
            }};
}

Stop firstExamOf(ChefExams& exams, const char* name, ref<Scene> (*route)()) {
    return {name, [&exams, route] {
                // In a later walk the exam of an earlier one may still be open; it is then used
                // again, because start is called only outside a challenge.
                if (!exams.inChallenge() && !exams.start(1))
                    throw std::runtime_error("no exam can be started");
                circleTo(route(), 0.6f);
            }};
}

ref<Scene> hunterExam() {
    ArenaManager& exams = *ArenaManager::getInstance();
    return Scene::with<ArenaStageScene>(exams.getStage(1), *exams.getArena(1));
}

ref<Scene> farmersField() {
    const VegeBonusData game = VegeBonusManager::getBonusData();
    return VegeBonusScene::createScene(*game.stage, game.foodIds);
}

/// The scenes and pages to visit, in this order.
std::vector<Stop> stops() {
    using routes::Story;
    using routes::Tab;
    // Used wherever the tour comes back home. It is also the last stop, so the readings after a
    // walk are taken with the same scene showing.
    const Stop home = scene("home", routes::home);
    constexpr auto outcome = HuntEventManager::hunting;
    return {
        {"hidden game", [] { director().replaceScene(Scene::with<SplashGameScene>()); }},
        scene("title", routes::start),
        home,
        scene("map", routes::map),
        scene("hunt", [=] { return HuntSoloScene::createScene(8, outcome); }),
        scene("chase", [] { return routes::chase(8, outcome, StageManager::getStageFromMapId(8, false)); }),
        scene("slaughter",
              [=] {
                  return routes::slaughter(
                      HuntEventManager::getInstance()->getRewardHunting(8, outcome, true));
              }),
        home,
        scene("kitchen", [] { return routes::restaurant(Tab::cooking); }),
        scene("storehouse", [] { return routes::restaurant(Tab::storehouse); }),
        scene("book", [] { return routes::restaurant(Tab::note); }),
        page("book's dishes", TabNoteList, [] { return NoteListScene::create(NoteTypeDishes); }),
        scene("orders", [] { return routes::restaurant(Tab::mission); }),
        page("extra order", TabMissionDetail,
             [] { return MissionDetailScene::create(MissionManager::extraMission); }),
        scene("order's talk", [] { return routes::missionStory(1, true); }),
        scene("orders", [] { return routes::restaurant(Tab::mission); }),
        page("spot orders", TabMissionDetail, [] { return MissionSubDetailScene::create(); }),
        home,
        scene("shop", [] { return routes::shop(false); }),
        scene("special shop", [] { return routes::shop(true); }),
        home,
        scene("traps", routes::traps),
        {"choice of traps", [] { TrapSelectScene::create()->show(); }},
        home,
        scene("hunter exams", routes::hunterExams),
        scene("hunter exam", hunterExam),
        home,
        scene("chef exams", routes::chefExams),
        firstExamOf(*CookingArenaManager::getInstance(), "chef exam", routes::chefExamStage),
        scene("crossover exams", routes::crossoverExams),
        firstExamOf(*CollaborationCookingArenaManager::getInstance(), "crossover exam",
                    routes::crossoverExamStage),
        scene(costumeChange, routes::costumeChange),
        home,
        scene("farmer's field", farmersField),
        scene("guild's waiting", HunterGuildWaitingScene::createScene),
        scene("first talk", [] { return routes::tutorialStory(Story::arrival); }),
        scene("second talk", [] { return routes::tutorialStory(Story::restaurant); }),
        scene("goal's talk", routes::unlockEvent),
        scene("dia talk", routes::diaTraderStory),
        scene("food talk", routes::foodTraderStory),
        scene("fish talk", routes::fishTraderStory),
        scene("guild's talk", routes::guildStory),
        scene("crossover's talk", routes::crossoverStory),
        scene("world's talk", [] { return routes::worldModeStory(1); }),
        scene("clock's talk", [] { return routes::clockStory(1); }),
        scene("help", [] { return routes::webPage(getURL(WebPage::Help)); }),
        home,
    };
}

double residentMegabytes() {
    malloc_trim(0);  // returns freed memory to the system, so that it doesn't count
    double all = 0;
    double resident = 0;
    // The file counts in pages, first all and then the resident ones: 25,600 pages of 4,096 bytes
    // make 100 megabytes.
    std::ifstream("/proc/self/statm") >> all >> resident;
    return resident * static_cast<double>(sysconf(_SC_PAGESIZE)) / megabyte;
}

/// Runs the game with an advanced save.
class Tour {
  public:
    Tour() : session(quietly(), true) {
        // The order matters: the advanced save is put in place before the session starts on it.
        // beginAsPlayer returns an empty text on success, and the first failure skips the rest.
        if (!session.problem().empty() || !beginAsPlayer("late").empty() || !session.start())
            throw std::runtime_error("the game could not start");
        director().step();
        // Waits for the first picture, so that its drawing doesn't run into the first measured
        // frame.
        session.window()->takeScreenshot();
    }

    /// The longest frame of a tour. With DOVRELIN_VERBOSE set, prints that of each scene.
    double longestFrame() {
        bench::FrameWatch watch;
        double longest = 0;
        const auto note = [&](const char* name, double here) {
            if (std::getenv("DOVRELIN_VERBOSE")) std::fprintf(stderr, "%-16s %6.1f\n", name, here);
            longest = std::max(longest, here);
        };
        // Without an action, this measures what start has put on the screen.
        note("splash", watch.longestOf(framesOfAStop));
        // The stop's change begins in the first of its frames, so both loading and fade are in the
        // figure.
        for (const Stop& stop : stops()) note(stop.name, watch.longestOf(framesOfAStop, stop.go));
        return longest;
    }

    /// Visits the stops as fast as possible and draws each once.
    void walk(int times) {
        for (int turn = 0; turn < times; ++turn) {
            for (const Stop& stop : stops()) {
                if (stop.name == costumeChange) continue;  // it frees pictures, which would hide leaks
                stop.go();
                // Steps alone carry the change of scene forward, so nothing is drawn until the
                // last one.
                for (int frame = 0; frame < framesOfAStop; ++frame) director().step();
                session.window()->takeScreenshot();  // waits, so that no frames pile up in the driver
            }
        }
    }

  private:
    // 0.75 seconds at 60 frames a second, longer than the 0.2 and 0.6 seconds given to the changes
    // of scene.
    static constexpr int framesOfAStop = 45;

    static Options quietly() {
        Options options;
        options.script = "none";
        return options;
    }

    Session session;
};

double texturesAfterTenWalks() {
    Tour tour;
    tour.walk(10);
    // Read while the tour still lives, so the textures of the scene on show are included.
    return static_cast<double>(Texture::totalBytes()) / megabyte;
}

/// The memory in use after ten walks, in per cent of that after two.
double memoryAfterTenWalks() {
    Tour tour;
    // Two walks come first, so that whatever is loaded once and kept is already in `before` and
    // only growth from later walks shows.
    tour.walk(2);
    const double before = residentMegabytes();
    tour.walk(8);
    // With 200 megabytes before and 210 after, the result is 105, the limit below.
    return 100 * residentMegabytes() / before;
}

// The limits are in milliseconds, megabytes and per cent; Figure holds all three as plain numbers
// in its `milliseconds`.
BENCH("scene-change", [] { return Tour().longestFrame(); }, 33.0)
BENCH("memory-tour-textures", texturesAfterTenWalks, 128.0)
BENCH("memory-tour-growth", memoryAfterTenWalks, 105.0)

}  // namespace
}  // namespace dov
