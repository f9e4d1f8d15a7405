// Lets simulated players play the whole game with its real rules and tables, and prints their results. Run it
// before and after changing a table: ./bench economy [PLAYERS [HABITS]]

#include <algorithm>
#include <cstdio>
#include <cstdlib>
#include <numeric>

#include "desktop/DataFolder.h"
#include "engine/app/Clock.h"
#include "engine/app/FrameLoop.h"
#include "engine/app/Seed.h"
#include "engine/base/Format.h"
#include "engine/io/Files.h"
#include "engine/io/Settings.h"
#include "engine/net/Http.h"
#include "game/core/UserData.h"
#include "game/dog/DogAutoBonusManager.h"
#include "game/progress/FinalGoalManager.h"
#include "tests/economy/Player.h"

namespace dov::economy {
namespace {

using Diaries = std::vector<Diary>;

const std::vector<double> everyTwoHours{8.5, 10.5, 12.5, 14.5, 16.5, 18.5, 20.5, 22.5};
const std::vector<double> twiceInTheEvening{7.5, 12.5, 20, 21.5};

/// The first player's report is the longest. The others skip or delay purchases, or play at other hours.
const Habits allHabits[] = {
    {.name = "usual"},
    {.name = "no-tool-levels", .buysToolLevels = false},
    {.name = "no-trap-levels", .buysTrapLevels = false},
    {.name = "late-cookware", .buysCookwareEarly = false},
    {.name = "no-stoves", .buysStoves = false},
    {.name = "no-rest", .buysRest = false},
    {.name = "evenings", .hours = twiceInTheEvening},
    {.name = "evenings-no-rest", .hours = twiceInTheEvening, .buysRest = false},
    {.name = "often", .hours = everyTwoHours},
    {.name = "often-no-rest", .hours = everyTwoHours, .buysRest = false},
};

/// These players play only the first quarter of an hour, where bad luck could make a new player give up.
const Habits newcomers[] = {
    {.name = "newcomer"},
    {.name = "newcomer-who-never-chases", .chases = false},
    {.name = "newcomer-who-loses-the-first-chase", .firstChasesLost = 1},
    {.name = "newcomer-who-loses-two-chases", .firstChasesLost = 2},
};
// With the default of 20 players, 300 newcomers of each kind play, so a single unlucky start shows
// as a third of a per cent.
constexpr int newcomersForEachPlayer = 15;

/// A new save that doesn't wait for the disk, and a clock that is stopped at midnight.
class NewGame {
  public:
    // The order matters: folder, settings, clock and seed are set up before UserData is first used
    // here, so a new game starts from the same state for the same dice. Different dice give
    // different seeds: 1 gives 1000, 2 gives 2000.
    explicit NewGame(int dice) {
        // A multiple of 86400 and so midnight in UTC, the time zone that main sets. Player::play
        // adds its hours to this time.
        constexpr int64_t midnight = 1768435200;
        files::setWritableFolder(folder.path().string());
        settings().load();
        deviceClock::hold(midnight);
        seed::fix(dice * 1000);
        UserData::getInstance();
        // Speeds up the many small writes: SQLite no longer waits for syncs and keeps its rollback
        // journal in memory. In return, a crash could damage the save.
        ShakeQL().execute("pragma synchronous=off; pragma journal_mode=memory");
        DogAutoBonusManager::getInstance();
    }
    ~NewGame() {
        // The body runs before the folder member is destroyed, so the frame loop and the settings
        // are emptied while that object still exists.
        frameLoop::clear();
        settings().removeAll();
    }

  private:
    const DataFolder folder{"", true};
};

// Sorting puts the least figure first and the most last. There must be at least one diary. Figures
// of 0 or 100 turn the mean into a share: 3 of 20 players at 100 print 15.0.
void print(const std::string& what, const Diaries& diaries,
           const std::function<double(const Diary&)>& figure) {
    std::vector<double> figures(diaries.size());
    std::ranges::transform(diaries, figures.begin(), figure);
    std::ranges::sort(figures);
    const double mean =
        std::accumulate(figures.begin(), figures.end(), 0.) / static_cast<double>(figures.size());
    std::printf("  %-52s %7.1f %7.1f %7.1f\n", what.c_str(), figures.front(), mean, figures.back());
}

/// Prints when the players reached something. For a player who never did, the last day counts.
void printDay(const std::string& what, const Diaries& diaries, std::map<int, double> Diary::* days,
              int number) {
    print("day of " + what, diaries, [=](const Diary& diary) {
        return (diary.*days).contains(number) ? (diary.*days).at(number) : diary.end;
    });
}

// Finds the longest gap between events, with the first visit and the last day as bounds. News on
// days 2, 3 and 7 of 8 give the differences 0, 2, 1, 4, 1 and thus 4. adjacent_difference keeps
// the first value as it is, which is harmless because it is 0.
double longestLull(const Diary& diary) {
    std::vector<double> days{0, diary.end};
    for (const auto* news : {&diary.ranks, &diary.mainOrders, &diary.extraOrders, &diary.targets})
        for (const auto& [number, day] : *news) days.push_back(day);
    std::ranges::sort(days);
    std::adjacent_difference(days.begin(), days.end(), days.begin());
    return std::ranges::max(days);
}

double examsFailed(const Diary& diary) {
    return static_cast<double>(
        std::ranges::count_if(diary.examTries, [](auto exam) { return exam.second > 1; }));
}

void printCourse(const Diaries& diaries) {
    for (const int place : {4, 8, 12, 16, 17, 18, 19, 20})
        printDay(format("place %d", place), diaries, &Diary::places, place);
    for (const int order : {5, 10, 16, 19, 23, 25, 28})
        printDay(format("main order %d", order), diaries, &Diary::mainOrders, order);
    for (const int rank : {10, 20, 30, 40, 50})
        printDay(format("rank %d", rank), diaries, &Diary::ranks, rank);
    // max keeps the divisor above 0 for a player without experience from extra orders.
    print("extra orders: per cent of their experience lost", diaries,
          [](const Diary& diary) { return 100. * diary.lostExtraExp / std::max(1, diary.extraExp); });
    print("chef exams not passed at the first try", diaries, examsFailed);
    for (const Diary& diary : diaries)
        for (const auto& [exam, tries] : diary.examTries)
            if (tries > 1) std::printf("    exam %d took somebody %d tries\n", exam, tries);
    printDay("all dishes", diaries, &Diary::targets, FinalGoalManager::TargetAllDishes);
    printDay("all big catches", diaries, &Diary::targets, FinalGoalManager::TargetAllBigTargets);
    printDay("all cookware", diaries, &Diary::targets, FinalGoalManager::TargetAllCookingItems);
    printDay("all costumes", diaries, &Diary::targets, FinalGoalManager::TargetAllCostumes);
    // Gives 100 if the big catches were reached on the last visit or not at all. The doubles can
    // be compared for equality, because play writes the target and end without moving the clock in
    // between.
    print("per cent for whom the big catches came last", diaries, [](const Diary& diary) {
        const auto found = diary.targets.find(FinalGoalManager::TargetAllBigTargets);
        return found == diary.targets.end() || found->second == diary.end ? 100 : 0;
    });
    print("most days without a new rank, order or target", diaries, longestLull);
    print("hunts", diaries, &Diary::hunts);
}

// The width of 54 is the indent of 2 plus the 52 in print, so the columns line up.
void printHeading(const Habits& habits) {
    std::printf("%-54s %7s %7s %7s\n", habits.name, "least", "mean", "most");
}

void reportFirstVisit(const Habits& habits, int players) {
    Diaries diaries;
    // The dice start at 1 for each kind of player, so different habits meet the same seeds and can
    // be compared.
    for (int dice = 1; dice <= players; ++dice) {
        const NewGame game(dice);
        diaries.push_back(Player(habits).playFirstVisit());
    }
    printHeading(habits);
    print("first 15 minutes: longest wait, seconds", diaries, &Diary::longestFirstWait);
    print("first 15 minutes: main orders served", diaries, &Diary::firstOrders);
    print("first 15 minutes: rank", diaries, &Diary::firstRank);
    print("per cent who wait over two minutes", diaries,
          [](const Diary& diary) { return diary.longestFirstWait > 120 ? 100 : 0; });
    print("per cent who miss order 2", diaries,
          [](const Diary& diary) { return diary.firstOrders < 2 ? 100 : 0; });
}

/// Returns whether all players reached the final goal.
bool report(const Habits& habits, int players) {
    Diaries diaries;
    for (int dice = 1; dice <= players; ++dice) {
        const NewGame game(dice);
        diaries.push_back(Player(habits).play());
    }
    printHeading(habits);
    // Compares addresses, not names, so habits must refer to the element of allHabits itself; a
    // copy would lose the long report.
    if (&habits == allHabits) printCourse(diaries);
    printDay("the last main order", diaries, &Diary::mainOrders, 30);
    printDay("the last extra order", diaries, &Diary::targets, FinalGoalManager::TargetAllExtraOrders);
    print("day of the final goal", diaries, &Diary::end);
    const auto stuck = std::ranges::count(diaries, false, &Diary::didFinish);
    if (stuck > 0) std::printf("  %td never reached it\n", stuck);
    // Shows these results while the next players are still busy, even if the output goes to a file
    // or a pipe.
    std::fflush(stdout);
    return stuck == 0;
}

}  // namespace
}  // namespace dov::economy

int main(int count, char** words) {
    using namespace dov;
    // Text that isn't a number gives 0 in atoi and thus 1 player.
    const int players = count > 1 ? std::max(1, std::atoi(words[1])) : 20;
    setenv("TZ", "UTC", 1);
    const char* const pack = std::getenv("DOVRELIN_PACK");
    files::setPack(pack ? pack : "build/pack");
    http::answerWith([](const HttpRequest&) { return HttpResponse{}; });
    // The second argument selects newcomers by the start of their name, but the players below by
    // the whole name: "newcomer" runs all four kinds, "evenings" only one.
    for (const economy::Habits& habits : economy::newcomers)
        if (count < 3 || std::string(habits.name).starts_with(words[2]))
            economy::reportFirstVisit(habits, players * economy::newcomersForEachPlayer);
    // &= calls report even after an earlier one returned false, so the later habits are still
    // printed. Newcomers don't affect the exit code.
    bool didAllFinish = true;
    for (const economy::Habits& habits : economy::allHabits)
        if (count < 3 || std::string(words[2]) == habits.name)
            didAllFinish &= economy::report(habits, players);
    return didAllFinish ? 0 : 1;
}
