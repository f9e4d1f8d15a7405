#pragma once

#include <map>
#include <optional>

#include "tests/robot/Operation.h"

namespace dov::autoplay {

class Needs;

/// Decides what to do next during a visit. It watches no video, pays no money and only chooses what the
/// screens allow.
class Planner {
  public:
    /// The next operation. Empty if the player can only wait.
    std::optional<Operation> next();
    /// Seconds until the next dish is ready, if one is cooking.
    static std::optional<int> secondsToWait();

  private:
    using Choice = std::optional<Operation>;

    Choice ofTheTutorial(const Needs& needs);
    Choice forTheStory(const Needs& needs);
    Choice atHome();
    Choice inTheKitchen(const Needs& needs);
    Choice inTheStorehouse(const Needs& needs);
    Choice inTheShop(const Needs& needs);
    Choice outdoors(const Needs& needs);
    /// For operations that may fail: returns the operation, or nothing if this visit has tried it that often.
    Choice atMost(int times, Operation operation);

    std::map<size_t, int> timesChosen;  // by kind of operation
};

}  // namespace dov::autoplay
