#pragma once

#include <array>
#include <set>
#include <string>

#include "tests/robot/Operation.h"

namespace dov::autoplay {

/// Prints the day on which each goal is reached, and notices when the game no longer moves on.
class Diary {
  public:
    /// A talkative one prints every operation, too.
    explicit Diary(bool isTalkative) : talkative(isTalkative) {}

    void beginDay(int number);
    void willDo(const Operation& operation);
    /// Looks at the save for goals that are new.
    void update();
    /// Throws when the day has brought nothing to do, or too many days nothing new.
    void endDay();

    /// The day, the hour and the operation in hand.
    std::string whereabouts() const;
    /// How far the player has come.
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
