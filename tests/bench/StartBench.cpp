#include <time.h>
#include <unistd.h>

#include <cstdio>
#include <stdexcept>

#include "desktop/Session.h"
#include "engine/scene/Director.h"
#include "tests/bench/Bench.h"

namespace dov {
namespace {

/// How long this process lives already.
double age() {
    timespec now{};
    clock_gettime(CLOCK_BOOTTIME, &now);
    std::FILE* const file = std::fopen("/proc/self/stat", "r");
    unsigned long long ticks = 0;  // since the machine's start, the 22nd value
    const bool isRead =
        file && std::fscanf(file,
                            "%*d %*s %*c %*s %*s %*s %*s %*s %*s %*s %*s %*s %*s %*s %*s %*s %*s "
                            "%*s %*s %*s %*s %llu",
                            &ticks) == 1;
    if (file) std::fclose(file);
    if (!isRead) throw std::runtime_error("/proc/self/stat can't be read");
    const double start = static_cast<double>(ticks) * 1000 / static_cast<double>(sysconf(_SC_CLK_TCK));
    return static_cast<double>(now.tv_sec) * 1000 + static_cast<double>(now.tv_nsec) / 1e6 - start;
}

/// From the start of the process to the first picture, with a new save and the phone's side.
double showFirstFrame() {
    Options options;
    options.script = "none";
    Session session(options, true);
    if (!session.window() || !session.start()) throw std::runtime_error(session.problem());
    director().step();               // as in a window, without waiting for the hosts
    session.window()->photograph();  // waits until the picture is drawn
    return age();
}

BENCH("start-first-frame", showFirstFrame, 500.0)

}  // namespace
}  // namespace dov
