/*
 * Times registered pieces of work and prints a table row for each one chosen. add() must have
 * filled the shared list before run() sorts and searches it. Given a side and a name, run()
 * measures once and prints a line with the time and the draw calls. Otherwise compare() has
 * measureApart() start this same program again for each measurement and parse that line, so no
 * measurement inherits the state of an earlier one.
 */
#include <algorithm>
#include <chrono>
#include <cstdio>
#include <cstdlib>
#include <filesystem>
#include <string>
#include <vector>

#include "tests/bench/Bench.h"

namespace dov::bench {
namespace {

constexpr int turns = 5;
constexpr int runs = 7;

struct Entry {
    std::string name;
    Measure ours;
    Rival theirs;
};

// A static inside a function is built on first use, so add() may run while other files still
// initialise their globals.
std::vector<Entry>& all() {
    static std::vector<Entry> list;
    return list;
}

double milliseconds(const std::function<void()>& work) {
    const auto start = std::chrono::steady_clock::now();
    work();
    return std::chrono::duration<double, std::milli>(std::chrono::steady_clock::now() - start).count();
}

void compare(const Entry& entry) {
    const bool hasRival = std::holds_alternative<Measure>(entry.theirs);
    const double* const limit = std::get_if<double>(&entry.theirs);
    const auto byTime = [](const Figure& a, const Figure& b) { return a.milliseconds < b.milliseconds; };
    // Any real time beats 1e9 ms. The minimum keeps a whole Figure, so the draw calls belong to
    // the fastest turn.
    Figure ours = 1e9;
    Figure theirs = limit ? *limit : 1e9;
    for (int turn = 0; turn < turns; ++turn) {
        ours = std::min(ours, measureApart("--ours", entry.name), byTime);
        if (hasRival) theirs = std::min(theirs, measureApart("--theirs", entry.name), byTime);
    }
    if (hasRival || limit) {
        // A ratio below 1 means ours is faster: 2 ms against 4 ms prints 0.50.
        std::printf("%-20s %9.3f %9.3f %6.2f\n", entry.name.c_str(), ours.milliseconds, theirs.milliseconds,
                    ours.milliseconds / theirs.milliseconds);
    } else {
        std::printf("%-20s %9.3f %9s %6s\n", entry.name.c_str(), ours.milliseconds, "-", "-");
    }
    std::fflush(stdout);
    if (hasRival && ours.drawCalls > theirs.drawCalls)
        std::fprintf(stderr, "%s takes %d draw calls, the rival %d\n", entry.name.c_str(), ours.drawCalls,
                     theirs.drawCalls);
}

}  // namespace

Figure measureApart(const std::string& side, const std::string& name) {
    // On Linux this link names the running executable, whatever the working directory is.
    const std::string program = std::filesystem::read_symlink("/proc/self/exe");
    const std::string command = "'" + program + "' " + side + " '" + name + "'";
    std::FILE* const answer = popen(command.c_str(), "r");
    Figure result = 0;
    const bool isRead = answer && std::fscanf(answer, "%lf %d", &result.milliseconds, &result.drawCalls) == 2;
    // The order matters: pclose must run for an open pipe even if the line was unreadable, and a
    // child that ends with 2 for an unknown name counts as a failure.
    if (!answer || pclose(answer) != 0 || !isRead) {
        std::fprintf(stderr, "%s gave no figure\n", command.c_str());
        std::exit(1);
    }
    return result;
}

bool add(const char* name, Measure ours, Rival theirs) {
    all().push_back({name, std::move(ours), std::move(theirs)});
    return true;
}

// The first call counts as run 0, so the work runs seven times in all. The shortest time is the
// one least disturbed by other load.
double best(const std::function<void()>& work) {
    double shortest = milliseconds(work);
    for (int run = 1; run < runs; ++run) shortest = std::min(shortest, milliseconds(work));
    return shortest;
}

int run(int count, char** words) {
    std::sort(all().begin(), all().end(), [](const Entry& a, const Entry& b) { return a.name < b.name; });
    const std::string side = count == 3 ? words[1] : "";
    if (side == "--ours" || side == "--theirs") {
        const auto entry =
            std::find_if(all().begin(), all().end(), [&](auto& e) { return e.name == words[2]; });
        if (entry == all().end()) return 2;
        // std::get throws unless the rival is a Measure; compare() asks for this side only after
        // checking that.
        const Figure figure = side == "--ours" ? entry->ours() : std::get<Measure>(entry->theirs)();
        std::printf("%f %d\n", figure.milliseconds, figure.drawCalls);
        return 0;
    }
    // An empty text is found in every name, so without an argument the whole list is compared.
    const std::string wanted = count > 1 ? words[1] : "";
    for (const Entry& entry : all()) {
        if (entry.name.find(wanted) != std::string::npos) compare(entry);
    }
    return 0;
}

}  // namespace dov::bench

int main(int count, char** words) { return dov::bench::run(count, words); }
