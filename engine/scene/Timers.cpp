/*
 * Counts down keyed callbacks and calls the ones that are due. A new object is free and gets its
 * time from `advanceFree`; after `setFree(false)` its owner must call `advance`. Callbacks may
 * add, cancel or even destroy timers, so during one `cancel` only marks a timer dead, and `sweep`
 * drops it once the pass is over.
 */
#include "engine/scene/Timers.h"

#include <algorithm>

#include "engine/base/Guarded.h"
#include "engine/base/TakeOut.h"
#include "engine/scene/Ticker.h"

namespace dov {
namespace {

std::vector<Timers*> freeTimers;  // removed ones are null during `advanceFree`
bool advancingFree = false;

}  // namespace

Timers::Timers() { freeTimers.push_back(this); }

Timers::~Timers() {
    setFree(false);
    if (running) running->isOrphan = true;
}

void Timers::setFree(bool free) {
    if (free == isFree) return;
    isFree = free;
    if (free) {
        freeTimers.push_back(this);
    } else if (advancingFree) {
        // A null keeps the indexes in `advanceFree` valid; it is erased when that loop ends.
        std::replace(freeTimers.begin(), freeTimers.end(), this, static_cast<Timers*>(nullptr));
    } else {
        std::erase(freeTimers, this);
    }
}

void Timers::advanceFree(double seconds) {
    advancingFree = true;
    const size_t count = freeTimers.size();
    for (size_t i = 0; i < count; ++i) {
        if (freeTimers[i]) freeTimers[i]->advance(seconds);
    }
    advancingFree = false;
    std::erase(freeTimers, nullptr);
}

void Timers::add(const std::string& key, double first, double interval, int times,
                 std::function<void(float)> call) {
    // A key has at most one live timer, and `times` 0 amounts to cancelling.
    cancel(key);
    if (times == 0) return;
    ref<Timer> timer(new Timer());
    timer->key = key;
    timer->left = first;
    timer->interval = interval;
    timer->times = times;
    timer->startEpoch = Ticker::epoch;
    timer->call = std::move(call);
    list.push_back(std::move(timer));
    if (onStart) onStart();
}

void Timers::cancel(const std::string& key) {
    for (const ref<Timer>& timer : list) {
        if (timer->key == key) timer->alive = false;
    }
    if (!running) sweep();
}

void Timers::cancelAll() {
    for (const ref<Timer>& timer : std::exchange(list, {})) timer->alive = false;
}

void Timers::sweep() {
    takeOut(list, [](const ref<Timer>& timer) { return !timer->alive; });
}

bool Timers::has(const std::string& key) const {
    return std::any_of(list.begin(), list.end(),
                       [&](auto& timer) { return timer->alive && timer->key == key; });
}

void Timers::advance(double seconds) {
    if (running) return;
    constexpr double roundingError = 1e-7;
    for (size_t i = 0; i < list.size(); ++i) {
        const ref<Timer> timer = list[i];
        if (!timer->alive || timer->startEpoch == Ticker::epoch) continue;
        timer->left -= seconds;
        timer->sinceLast += seconds;
        while (timer->alive && timer->left <= roundingError) {
            const auto passed = static_cast<float>(timer->sinceLast);
            timer->sinceLast = 0;
            // Adding to the remainder keeps the rhythm: for a new timer with interval 0.02 and a
            // frame of 0.05, `left` goes from -0.03 to -0.01 to 0.01. That makes two calls, the
            // first with 0.05 and the second with 0.
            timer->left = timer->interval > 0 ? timer->left + timer->interval : 0;
            // Dead before its last call, so `has` is already false inside it.
            if (timer->times != forever && --timer->times == 0) timer->alive = false;
            running = timer;
            guarded([&] { timer->call(passed); });
            if (timer->isOrphan) return;  // the callback has destroyed this object
            running = nullptr;
            // Without an interval `left` stays 0, and a repeating timer would never leave the
            // loop.
            if (timer->interval <= 0) break;
        }
    }
    sweep();
}

}  // namespace dov
