#include "engine/event/Event.h"
#include "tests/bench/Bench.h"

namespace dov {
namespace {

constinit Event<int> coinsChanged{"BenchCoinsChanged"};

/// 100,000 events with ten listeners each, as when a header, some badges and a popup show the same number.
double sendEvents() {
    long sum = 0;
    Listeners listeners;
    for (int i = 0; i < 10; ++i) listeners.on(coinsChanged, [&sum](int coins) { sum += coins; });
    return bench::best([] {
        for (int coins = 0; coins < 100000; ++coins) coinsChanged.send(coins);
    });
}

BENCH("events-100000", sendEvents)

}  // namespace
}  // namespace dov
