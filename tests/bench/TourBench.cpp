#include <malloc.h>
#include <time.h>
#include <unistd.h>

#include <chrono>
#include <cstdio>
#include <cstdlib>
#include <fstream>
#include <stdexcept>
#include <thread>

#include "desktop/GameCommands.h"
#include "desktop/Session.h"
#include "engine/graphics/Texture.h"
#include "engine/scene/Director.h"
#include "engine/scene/FadeTransition.h"
#include "game/chase/StageManager.h"
#include "game/hunt/HuntEventManager.h"
#include "game/hunt/screens/HuntSoloScene.h"
#include "game/services/WebPages.h"
#include "game/ui/Routes.h"
#include "tests/bench/Bench.h"

namespace dov {
namespace {

constexpr double megabyte = 1 << 20;

struct Stop {
    const char* name;
    std::function<ref<Scene>()> make;
};

/// Every scene of the game, reached as a player reaches it: most of them from the home.
std::vector<Stop> stops() {
    using routes::Tab;
    const Stop home{"home", routes::home};
    constexpr auto outcome = HuntEventManager::hunting;
    return {
        {"title", routes::start},
        home,
        {"map", routes::map},
        {"hunt", [=] { return HuntSoloScene::createScene(8, outcome); }},
        {"chase", [] { return routes::chase(8, outcome, StageManager::getStageFromMapId(8, false)); }},
        {"slaughter",
         [=] {
             return routes::slaughter(HuntEventManager::getInstance()->getRewardHunting(8, outcome, true));
         }},
        home,
        {"kitchen", [] { return routes::restaurant(Tab::cooking); }},
        {"storehouse", [] { return routes::restaurant(Tab::storehouse); }},
        {"book", [] { return routes::restaurant(Tab::note); }},
        {"orders", [] { return routes::restaurant(Tab::mission); }},
        {"order's talk", [] { return routes::missionStory(1, true); }},
        home,
        {"shop", [] { return routes::shop(false); }},
        {"special shop", [] { return routes::shop(true); }},
        home,
        {"traps", routes::traps},
        home,
        {"hunter exams", routes::hunterExams},
        home,
        {"chef exams", routes::chefExams},
        {"crossover exams", routes::crossoverExams},
        home,
        {"goal's talk", routes::unlockEvent},
        {"trader's talk", routes::foodTraderStory},
        {"guild's talk", routes::guildStory},
        {"help", [] { return routes::webPage(getURL(WebPage::Help)); }},
        home,
    };
}

double threadMilliseconds() {
    timespec now{};
    clock_gettime(CLOCK_THREAD_CPUTIME_ID, &now);
    return static_cast<double>(now.tv_sec) * 1000 + static_cast<double>(now.tv_nsec) / 1e6;
}

double residentMegabytes() {
    malloc_trim(0);  // what was freed does not count
    double all = 0;
    double resident = 0;
    std::ifstream("/proc/self/statm") >> all >> resident;
    return resident * static_cast<double>(sysconf(_SC_PAGESIZE)) / megabyte;
}

/// The late player, past the splash.
class Tour {
  public:
    Tour() : session(quietly(), true) {
        if (!session.problem().empty() || !beginAsPlayer("late").empty() || !session.start())
            throw std::runtime_error("the game could not start");
        director().step();
        session.window()->photograph();
    }

    /// The main thread's longest frame of a walk. The frames wait for each other as on a screen, so that
    /// what is loaded ahead has its time. DOVRELIN_VERBOSE prints each scene's.
    double longestFrame() {
        double longest = 0;
        for (const Stop& stop : stops()) {
            double here = 0;
            for (int frame = 0; frame < framesOfAStop; ++frame) {
                const auto next = std::chrono::steady_clock::now() + std::chrono::microseconds(16667);
                const double start = threadMilliseconds();
                if (frame == 0) goTo(stop);
                director().step();
                session.window()->draw();
                here = std::max(here, threadMilliseconds() - start);
                std::this_thread::sleep_until(next);
            }
            if (std::getenv("DOVRELIN_VERBOSE")) std::fprintf(stderr, "%-16s %6.1f\n", stop.name, here);
            longest = std::max(longest, here);
        }
        return longest;
    }

    /// As fast as it goes, with a picture of each scene.
    void walk(int times) {
        for (int turn = 0; turn < times; ++turn) {
            for (const Stop& stop : stops()) {
                goTo(stop);
                for (int frame = 0; frame < framesOfAStop; ++frame) director().step();
                session.window()->photograph();  // waits, so that no frames pile up in the driver
            }
        }
    }

  private:
    static constexpr int framesOfAStop = 45;

    static Options quietly() {
        Options options;
        options.script = "none";
        return options;
    }
    static void goTo(const Stop& stop) { director().replaceScene(FadeTransition::create(0.2f, stop.make())); }

    Session session;
};

double texturesAfterTenWalks() {
    Tour tour;
    tour.walk(10);
    return static_cast<double>(Texture::totalBytes()) / megabyte;
}

/// In per cent of the memory after the second walk.
double memoryAfterTenWalks() {
    Tour tour;
    tour.walk(2);
    const double before = residentMegabytes();
    tour.walk(8);
    return 100 * residentMegabytes() / before;
}

BENCH(
    "scene-change", [] { return Tour().longestFrame(); }, 33.0)
BENCH("memory-tour-textures", texturesAfterTenWalks, 128.0)
BENCH("memory-tour-growth", memoryAfterTenWalks, 105.0)

}  // namespace
}  // namespace dov
