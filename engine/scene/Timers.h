#pragma once

#include <functional>
#include <string>
#include <type_traits>
#include <vector>

#include "engine/base/Ref.h"

namespace dov {

/// Delayed and repeating callbacks, each with a key, owned by the object that they call.
///
/// The timers of a manager run whenever game time advances; those of a node (Node::timers) are paused while
/// the node is not in the running scene. Without a delay, the first call comes after one interval. A late
/// call doesn't delay the next ones, so 50 calls a second stay 50. Scheduling a key again replaces its timer.
class Timers {
  public:
    static constexpr int forever = -1;

    Timers();
    ~Timers();
    Timers(const Timers&) = delete;
    Timers& operator=(const Timers&) = delete;

    /// The callback takes no argument, or the seconds since its last call.
    template <class Call>
    void once(const std::string& key, double delay, Call call) {
        add(key, delay, delay, 1, wrap(std::move(call)));
    }
    template <class Call>
    void every(const std::string& key, double interval, Call call, int times = forever) {
        add(key, interval, interval, times, wrap(std::move(call)));
    }
    /// First after `delay`, then every `interval`. Interval 0 means every frame.
    template <class Call>
    void every(const std::string& key, double interval, Call call, int times, double delay) {
        add(key, delay, interval, times, wrap(std::move(call)));
    }
    void cancel(const std::string& key);
    void cancelAll();
    bool has(const std::string& key) const;

    // For Ticker and Node. Free timers are those that belong to no node.
    void advance(double seconds);
    static void advanceFree(double seconds);
    void setFree(bool free);
    bool empty() const { return list.empty(); }
    std::function<void()> onStart;  // tells the owning node that a timer was added

  private:
    struct Timer : Ref {
        std::string key;
        double left = 0;
        double interval = 0;
        double sinceLast = 0;
        int times = forever;
        unsigned startEpoch = 0;  // the Ticker::epoch in which the timer was added
        bool alive = true;
        bool isOrphan = false;  // its callback has destroyed the Timers that held it
        std::function<void(float)> call;
    };
    template <class Call>
    static std::function<void(float)> wrap(Call call) {
        if constexpr (std::is_invocable_v<Call, float>) {
            return call;
        } else {
            return [call = std::move(call)](float) mutable { call(); };
        }
    }
    void add(const std::string& key, double first, double interval, int times,
             std::function<void(float)> call);
    void sweep();

    std::vector<ref<Timer>> list;
    bool isFree = true;
    ref<Timer> running;
};

}  // namespace dov
