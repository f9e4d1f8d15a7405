#pragma once

#include <map>
#include <optional>

#include "tests/robot/Deed.h"

namespace dov::autoplay {

class Needs;

/// Decides what to do next during one visit. It takes no video, pays no money and asks for nothing that the
/// screens would refuse.
class Planner {
  public:
    /// Nothing when the player could only wait.
    std::optional<Deed> next();
    /// Seconds until the next dish is done, if one cooks.
    static std::optional<int> secondsToWait();

  private:
    using Choice = std::optional<Deed>;

    Choice ofTheTutorial(const Needs& needs);
    Choice forTheStory(const Needs& needs);
    Choice atHome();
    Choice inTheKitchen(const Needs& needs);
    Choice inTheStorehouse(const Needs& needs);
    Choice inTheShop(const Needs& needs);
    Choice outdoors(const Needs& needs);
    /// For deeds that may miss or be lost: the deed, unless it was chosen that often in this visit.
    Choice atMost(int times, Deed deed);

    std::map<size_t, int> timesChosen;  // by kind of deed
};

}  // namespace dov::autoplay
