#pragma once

#include <functional>
#include <string>
#include <variant>

/// Registers a measurement for `./bench` and, optionally, a rival measurement or a limit to compare it with.
/// Each measurement runs in a process of its own:
///
///     BENCH("save-read", readThroughTheGame, readThroughSqlite)
///     BENCH("characters-200", drawCharacters, 4.0)
///     BENCH("events-100000", [] { return bench::best([] { … }); })
#define BENCH(name, ...) \
    static const bool DOV_BENCH_NAME(benchEntry, __LINE__) = dov::bench::add(name, __VA_ARGS__);
#define DOV_BENCH_NAME(a, b) DOV_BENCH_JOIN(a, b)
#define DOV_BENCH_JOIN(a, b) a##b

namespace dov::bench {

struct Figure {
    Figure(double time, int calls = 0)
        : milliseconds(time), drawCalls(calls) {}  // NOLINT: most have only a time
    double milliseconds;
    int drawCalls;
};
using Measure = std::function<Figure()>;
using Rival = std::variant<std::monostate, double, Measure>;
bool add(const char* name, Measure ours, Rival theirs = {});

/// Runs one side of a comparison, "--ours" or "--theirs" (the rival), in a new process, so that neither
/// profits from the other's caches.
Figure measureApart(const std::string& side, const std::string& name);

/// The best time of several runs in this process, in milliseconds.
double best(const std::function<void()>& work);

}  // namespace dov::bench
