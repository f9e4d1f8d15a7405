#pragma once

#include <map>
#include <optional>

#include "tests/robot/Operation.h"

namespace dov::autoplay {

class Needs;

/// Decides what to do next during one visit. It takes no video, pays no money and asks for nothing that the
/// screens would refuse.
class Planner {
  public:
    /// Nothing when the player could only wait.
    std::optional<Operation> next();
    /// Seconds until the next dish is done, if one cooks.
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
    /// For operations that may miss or be lost: the operation, unless it was chosen that often in this visit.
    Choice atMost(int times, Operation operation);

    std::map<size_t, int> timesChosen;  // by kind of operation
};

}  // namespace dov::autoplay
