/*
 * Moves time forward for the nodes that have enrolled. `step` runs their actions, then their
 * timers and updates, then the timers that belong to no node, and finally closes the gaps in the
 * list. Callbacks may add or remove nodes meanwhile: `add` appends, `remove` leaves a null, and
 * `tickerSlot` tells a node its place.
 */
#include "engine/scene/Ticker.h"

#include "engine/base/Guarded.h"
#include "engine/base/TakeOut.h"
#include "engine/scene/NodeExtras.h"

namespace dov {

std::vector<Node*> Ticker::nodes;
unsigned Ticker::epoch = 0;

void Ticker::add(Node& node) {
    int& slot = node.extras->tickerSlot;
    if (slot >= 0) return;
    slot = static_cast<int>(nodes.size());
    nodes.push_back(&node);
}

void Ticker::remove(Node& node) {
    int& slot = node.extras->tickerSlot;
    if (slot < 0) return;
    nodes[slot] = nullptr;
    slot = -1;
}

void Ticker::step(double seconds) {
    ++epoch;
    const size_t count = nodes.size();  // nodes that enter now begin in the next step
    for (const auto advance : {stepActions, stepTimers}) {
        for (size_t i = 0; i < count; ++i) {
            // The reference keeps the node alive even if its own callback removes it.
            if (const ref<Node> node = nodes[i]) advance(*node, seconds);
        }
    }
    Timers::advanceFree(seconds);
    ++epoch;

    size_t kept = 0;
    for (Node* node : nodes) {
        if (!node) continue;
        // Nodes with nothing left to do get slot -1, so that `add` can enrol them again.
        const bool stays = node->extras->needsTicker();
        node->extras->tickerSlot = stays ? static_cast<int>(kept) : -1;
        if (stays) nodes[kept++] = node;
    }
    nodes.resize(kept);
}

void Ticker::stepActions(Node& node, double seconds) {
    constexpr double roundingError = 1e-7;
    auto& actions = node.extras->actions;
    for (size_t i = 0; i < actions.size(); ++i) {
        const ref<RunningAction> running = actions[i];
        if (!running->alive || running->startEpoch == epoch) continue;
        running->time += seconds;
        const double length = running->action->duration();
        // The last call gets exactly `length`: with a duration of 0.5 and steps of 0.3, `at`
        // receives 0.3 and then 0.5, not 0.6.
        const bool isOver = running->time + roundingError >= length;
        guarded([&] { running->action->at(isOver ? length : running->time); });
        if (isOver) running->end();
    }
    takeOut(actions, [](const ref<RunningAction>& running) { return !running->alive; });
}

void Ticker::stepTimers(Node& node, double seconds) {
    const auto& extras = *node.extras;
    if (extras.timers) extras.timers->advance(seconds);
    // A timer above may have taken the node out of the scene.
    if (extras.updates && node.isRunning()) guarded([&] { node.update(static_cast<float>(seconds)); });
}

}  // namespace dov
