#pragma once

#include <vector>

namespace dov {

class Node;

/// Advances the running nodes: first all actions, then all timers and updates. So a movement that ends in the
/// same frame as a timer is complete when the timer fires.
class Ticker {
  public:
    static void step(double seconds);
    static void add(Node& node);
    static void remove(Node& node);

    /// Incremented when a step begins and again when it ends. An action or timer does not advance in the
    /// epoch in which it started. So one that starts during a step first advances in the next step.
    static unsigned epoch;

  private:
    static void stepActions(Node& node, double seconds);
    static void stepTimers(Node& node, double seconds);
    static std::vector<Node*> nodes;  // removed ones are null until a step ends
};

}  // namespace dov
