#pragma once

#include <memory>
#include <string>
#include <vector>

#include "engine/scene/Node.h"
#include "engine/scene/Timers.h"

namespace dov {

struct RunningAction : Ref {
    ref<Action> action;
    double time = 0;
    bool alive = true;
};

/// What only some nodes have, kept apart so that the many plain ones stay small.
struct Node::Extras {
    std::string name;
    std::vector<Listener> listeners;
    std::unique_ptr<TouchListener> touch;
    std::vector<std::shared_ptr<std::function<void(Key)>>> keys;
    std::vector<ref<RunningAction>> actions;
    std::unique_ptr<Timers> timers;
    bool updates = false;
    int tickerSlot = -1;

    bool needsTicker() const { return updates || !actions.empty() || (timers && !timers->empty()); }
};

}  // namespace dov
