#pragma once

#include <functional>
#include <string>
#include <variant>

/// Enters a comparison into the list that `./bench` prints. Each side returns its milliseconds and runs in a
/// process of its own; instead of a rival there may be a limit in milliseconds, or nothing:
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

/// One side ("--ours", "--theirs") of a comparison in a fresh process, so that neither finds what the other
/// has warmed up.
Figure measureApart(const std::string& side, const std::string& name);

/// Milliseconds that the work takes, the best of some runs in this process.
double best(const std::function<void()>& work);

}  // namespace dov::bench
