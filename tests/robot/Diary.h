#pragma once

#include <array>
#include <set>
#include <string>

#include "tests/robot/Operation.h"

namespace dov::autoplay {

/// Prints the day on which each goal is reached, and detects when the player makes no more progress.
class Diary {
  public:
    /// If talkative, also prints every operation and a summary of each day.
    explicit Diary(bool isTalkative) : talkative(isTalkative) {}

    void beginDay(int number);
    void willDo(const Operation& operation);
    /// Checks the save for new goals.
    void update();
    /// Throws if nothing was cooked or served all day, or if there was nothing new for too many days.
    void endDay();

    /// The day, the time and the current operation.
    std::string whereabouts() const;
    /// A summary of the player's progress.
    static std::string standing();
    /// The most days in a row that have brought no new rank, order or goal.
    int getLongestLull() const { return longestLull; }

  private:
    const bool talkative;
    int day = 0;
    std::string inHand;
    int cookedOrServed = 0;  // today
    std::set<std::string> reached;
    using News = std::array<int, 4>;  // rank, order, extra order, goals
    News news{};
    int dayOfNews = 0;
    int longestLull = 0;
};

}  // namespace dov::autoplay
