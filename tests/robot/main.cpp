// robot [--days N] [--verbose] [OPTIONS]: plays a new game until the celebration of the final goal, or only
// its first days. --verbose prints every operation; the other options are those of ./play, such as --seed and
// --data.

#include <algorithm>
#include <cstdio>
#include <cstdlib>

#include "desktop/Session.h"
#include "desktop/automation/ErrorWatch.h"
#include "desktop/automation/Lifecycle.h"
#include "engine/app/Clock.h"
#include "game/progress/FinalGoalManager.h"
#include "tests/robot/Diary.h"
#include "tests/robot/acting/Acts.h"
#include "tests/robot/acting/Screen.h"
#include "tests/robot/acting/Ways.h"
#include "tests/robot/deciding/Planner.h"

namespace dov::autoplay {
namespace {

constexpr int hour = 3600;
constexpr int visitSeconds = 600;
/// In seconds after nine o'clock, the time of the first start.
constexpr int visitsOfADay[] = {0, 4 * hour, 9 * hour, 13 * hour};

void check(const ErrorWatch& errors) {
    const std::string first = errors.first();
    if (!first.empty()) throw std::runtime_error("the game has logged an error: " + first);
}

bool isOver() { return FinalGoalManager::didUnlockReward(); }

/// Plays one visit. It ends early when there is nothing left to do and no dish will be ready in time.
void visit(Diary& diary, const ErrorWatch& errors) {
    const int64_t end = deviceClock::seconds() + visitSeconds;
    Planner planner;
    ways::goHome();
    while (deviceClock::seconds() < end && !isOver()) {
        if (const std::optional<Operation> operation = planner.next()) {
            diary.willDo(*operation);
            std::visit([](auto each) { perform(each); }, *operation);
            diary.update();
            check(errors);
        } else {
            const std::optional<int> seconds = Planner::secondsToWait();
            if (!seconds || deviceClock::seconds() + *seconds >= end) return;
            robot::wait(*seconds + 1);
        }
    }
}

/// During the day the game waits in the background; at night the phone ends it.
void play(int days, Diary& diary, const ErrorWatch& errors) {
    const int64_t firstMorning = deviceClock::seconds();
    for (int day = 1; day <= days && !isOver(); ++day) {
        diary.beginDay(day);
        for (const int time : visitsOfADay) {
            const auto away =
                static_cast<double>(firstMorning + (day - 1) * 24 * hour + time - deviceClock::seconds());
            if (time > 0) lifecycle::leaveAndReturn(away);
            if (time == 0 && day > 1) lifecycle::startAgain(away);
            visit(diary, errors);
            if (isOver()) return;
        }
        diary.endDay();
    }
}

/// Removes one of the robot's own options from the arguments. Returns the option's last word, or null.
const char* takeOption(std::vector<char*>& words, std::string_view name, int length) {
    const auto first = std::ranges::find(words, name);
    if (words.end() - first < length) return nullptr;
    const char* const last = first[length - 1];
    words.erase(first, first + length);
    return last;
}

int run(std::vector<char*> words) {
    constexpr int aYear = 365;
    const char* const days = takeOption(words, "--days", 2);
    Diary diary(takeOption(words, "--verbose", 1) != nullptr);
    std::string problem;
    std::optional<Options> options = Options::read(static_cast<int>(words.size()), words.data(), problem);
    if (!options) return std::fprintf(stderr, "%s\n", problem.c_str()), EXIT_FAILURE;
    options->script = "robot";  // a script gets a new folder, a simulated clock and no ads
    setenv("TZ", "JST-9", 1);

    ErrorWatch errors;
    Session session(*options, false);
    try {
        if (!session.start()) throw std::runtime_error("the game does not start");
        robot::wait(1);
        play(days ? std::atoi(days) : aYear, diary, errors);
        check(errors);
        if (!days && !isOver()) throw std::runtime_error("a year was not enough");
        std::printf("The robot has come to %s\n", Diary::standing().c_str());
        std::printf("Days in a row with nothing new: at most %d\n", diary.getLongestLull());
        return EXIT_SUCCESS;
    } catch (const std::exception& fault) {
        std::fprintf(stderr, "The robot failed on %s\n  %s\n  at %s\n", diary.whereabouts().c_str(),
                     fault.what(), Diary::standing().c_str());
        return EXIT_FAILURE;
    }
}

}  // namespace
}  // namespace dov::autoplay

int main(int argc, char** argv) { return dov::autoplay::run({argv, argv + argc}); }
