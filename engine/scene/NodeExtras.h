/*
 * Keeps what a node needs while it has actions, timers or listeners. Ticker advances the actions
 * and timers, and `needsTicker` decides at the end of its step whether the node stays in its list.
 */
#pragma once

#include <memory>
#include <string>
#include <vector>

#include "engine/scene/Node.h"
#include "engine/scene/Ticker.h"
#include "engine/scene/Timers.h"

namespace dov {

struct RunningAction : Ref {
    explicit RunningAction(ref<Action> started) : action(std::move(started)) {}
    void end() {
        // Cleared before `stop`, so that `stop` runs at most once, even if it leads back here.
        if (std::exchange(alive, false)) action->stop();
    }

    const ref<Action> action;
    const unsigned startEpoch = Ticker::epoch;
    double time = 0;
    bool alive = true;
};

/// State that only some nodes need, kept apart so that the others stay small.
struct Node::Extras : Ref {
    std::string name;
    Listeners listeners;
    std::unique_ptr<TouchListener> touch;
    std::vector<std::shared_ptr<std::function<void(Key)>>> keys;
    std::vector<ref<RunningAction>> actions;
    std::unique_ptr<Timers> timers;
    bool updates = false;
    int tickerSlot = -1;

    bool needsTicker() const { return updates || !actions.empty() || (timers && !timers->empty()); }
};

}  // namespace dov
