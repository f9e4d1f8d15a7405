#include <time.h>
#include <unistd.h>

#include <algorithm>
#include <cstdio>
#include <cstdlib>
#include <stdexcept>

#include "desktop/GameCommands.h"
#include "desktop/Session.h"
#include "desktop/automation/Robot.h"
#include "engine/event/InputRouter.h"
#include "engine/io/Files.h"
#include "engine/scene/Director.h"
#include "tests/bench/Bench.h"
#include "tests/bench/FrameWatch.h"

namespace dov {
namespace {

double milliseconds(clockid_t clock) {
    timespec now{};
    clock_gettime(clock, &now);
    return static_cast<double>(now.tv_sec) * 1000 + static_cast<double>(now.tv_nsec) / 1e6;
}

/// The age of this process in milliseconds.
double age() {
    std::FILE* const file = std::fopen("/proc/self/stat", "r");
    unsigned long long ticks = 0;  // the file's 22nd value: when the process started
    const bool isRead =
        file && std::fscanf(file,
                            "%*d %*s %*c %*s %*s %*s %*s %*s %*s %*s %*s %*s %*s %*s %*s %*s %*s "
                            "%*s %*s %*s %*s %llu",
                            &ticks) == 1;
    if (file) std::fclose(file);
    if (!isRead) throw std::runtime_error("/proc/self/stat can't be read");
    return milliseconds(CLOCK_BOOTTIME) -
           static_cast<double>(ticks) * 1000 / static_cast<double>(sysconf(_SC_CLK_TCK));
}

/// Starts the game with a new save, or with the one in the folder `data`.
class Opening {
  public:
    explicit Opening(const std::string& data = {}) : session(quietly(data), true) {
        if (!session.window() || !session.start()) throw std::runtime_error(session.problem());
        director().step();                   // unlike frameLoop::step, doesn't wait for HTTP responses
        session.window()->takeScreenshot();  // waits until the picture is drawn
    }
    void watch(double seconds) { measure(static_cast<int>(seconds / Director::stepSeconds)); }
    void tap(const std::string& text) {
        const auto found = robot::find(text);
        if (!found) throw std::runtime_error(text + " is not on the screen");
        InputRouter::get().touchBegan(0, found->at);
        measure(1, [&] { InputRouter::get().touchEnded(0, found->at); });
    }
    double longestFrame() const { return longest; }

  private:
    static Options quietly(const std::string& data) {
        Options options;
        options.data = data;
        options.script = "none";
        return options;
    }
    void measure(int count, const std::function<void()>& action = {}) {
        longest = std::max(longest, frames.longestOf(count, action));
    }

    Session session;
    bench::FrameWatch frames;
    double longest = 0;
};

/// Milliseconds from the start of the process to the first frame, with an advanced save. This process only
/// prepares the save. It then starts itself again, and the new process is measured.
double showFirstFrame() {
    if (const char* const prepared = std::getenv("DOVRELIN_BENCH_SAVE")) {
        const Opening opening(prepared);
        return age();
    }
    const DataFolder folder{"", true};
    files::setWritableFolder(folder.path());
    files::setPack("build/pack");
    if (const std::string fault = beginAsPlayer("late"); !fault.empty()) throw std::runtime_error(fault);
    setenv("DOVRELIN_BENCH_SAVE", folder.path().c_str(), 1);
    return bench::measureApart("--ours", "start-first-frame").milliseconds;
}

double playIntoTheStory() {
    Opening opening;
    opening.watch(4);
    opening.tap("start_btn.png");
    opening.watch(0.5);
    opening.tap("同意する");
    opening.watch(3);
    return opening.longestFrame();
}

BENCH("start-first-frame", showFirstFrame, 400.0)
BENCH("start-longest-frame", playIntoTheStory, 33.0)

}  // namespace
}  // namespace dov
