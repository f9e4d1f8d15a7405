#pragma once

#include <vector>

namespace dov {

class Node;

/// Moves on what runs on nodes of the running scene: first all actions, then all timers and updates. So a
/// movement that ends in the same frame as a timer is complete when the timer looks at it.
class Ticker {
  public:
    static void step(double seconds);
    static void add(Node& node);
    static void remove(Node& node);

    /// Another number during each step and between any two. What starts during a step keeps the number and
    /// moves from the next step on: so things that start together stay together, wherever they stand in the
    /// lists.
    static unsigned beat;

  private:
    static void stepActions(Node& node, double seconds);
    static void stepTimers(Node& node, double seconds);
    static std::vector<Node*> nodes;  // with gaps, closed between steps
};

}  // namespace dov
