#include "engine/scene/Ticker.h"

#include <algorithm>

#include "engine/scene/NodeExtras.h"

namespace dov {

std::vector<Node*> Ticker::nodes;

void Ticker::add(Node& node) {
    int& slot = node.extra().tickerSlot;
    if (slot >= 0) return;
    slot = static_cast<int>(nodes.size());
    nodes.push_back(&node);
}

void Ticker::remove(Node& node) {
    int& slot = node.extra().tickerSlot;
    if (slot < 0) return;
    nodes[slot] = nullptr;
    slot = -1;
}

void Ticker::forEach(void (*advance)(Node&, double), double seconds) {
    const size_t count = nodes.size();  // who starts now moves from the next frame on
    for (size_t i = 0; i < count; ++i) {
        if (const ref<Node> node = nodes[i]) advance(*node, seconds);
    }
}

void Ticker::step(double seconds) {
    forEach(stepActions, seconds);
    forEach(stepTimers, seconds);

    size_t kept = 0;
    for (Node* node : nodes) {
        if (!node) continue;
        int& slot = node->extra().tickerSlot;
        if (node->extra().needsTicker()) {
            slot = static_cast<int>(kept);
            nodes[kept++] = node;
        } else {
            slot = -1;
        }
    }
    nodes.resize(kept);
}

void Ticker::stepActions(Node& node, double seconds) {
    constexpr double roundingError = 1e-7;
    auto& actions = node.extra().actions;
    const size_t count = actions.size();
    for (size_t i = 0; i < count && i < actions.size(); ++i) {
        const ref<RunningAction> running = actions[i];
        if (!running->alive) continue;
        running->time += seconds;
        const double length = running->action->duration();
        if (running->time + roundingError < length) {
            running->action->at(running->time);
            continue;
        }
        running->action->at(length);
        if (running->alive) running->action->stop();
        running->alive = false;
    }
    std::erase_if(actions, [](const ref<RunningAction>& running) { return !running->alive; });
}

void Ticker::stepTimers(Node& node, double seconds) {
    if (node.extra().timers) node.extra().timers->advance(seconds);
    if (node.extra().updates && node.isRunning()) node.update(static_cast<float>(seconds));
}

}  // namespace dov
