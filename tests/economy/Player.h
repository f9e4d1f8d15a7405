#pragma once

#include <cstdint>
#include <vector>

#include "tests/economy/Diary.h"
#include "tests/economy/Plan.h"

namespace dov::economy {

/// How a simulated player plays. None of them pays money or watches videos.
struct Habits {
    const char* name = "";
    /// The hours of the day at which a visit of ten minutes begins.
    std::vector<double> hours{8.5, 12.5, 17.5, 21.5};
    /// Without chases, the player takes the quick way, which never fails but brings half the meat.
    bool chases = true;
    int firstChasesLost = 0;
    bool buysToolLevels = true;
    bool buysTrapLevels = true;
    bool buysStoves = true;
    bool buysRest = true;
    /// Whether to buy cookware before the last extra order. The final goal requires all of it.
    bool buysCookwareEarly = true;
};

/// Plays a new save to the final goal by calling the rules, without screens. Orders come first, then the
/// collection, and what is left is sold. The guild and the food traders are left out, and games of skill
/// succeed at a fixed rate.
class Player {
  public:
    explicit Player(Habits ofPlayer) : habits(std::move(ofPlayer)) {}

    Diary play();
    Diary playFirstVisit();

  private:
    void playTutorial();
    /// Returns the longest time with nothing to do.
    int visit(int seconds);
    void takePresents();
    void pass(int64_t seconds);
    double today() const;

    static Plan makePlan();
    /// Does the most urgent thing. Each step returns the seconds that it would take on the screens, or 0 if
    /// it can't be done now.
    int act();
    int rankUp();
    int collect();
    int serve();
    int takeExam();
    int cook(const Plan& plan);
    int tidyUp(const Plan& plan);
    int hunt(const Plan& plan);
    int spendCoins(const Plan& plan);
    int spendDia();

    static int choosePlace(const Plan& plan);

    const Habits habits;
    Diary diary;
    int64_t firstVisit = 0;
    int chases = 0;
};

}  // namespace dov::economy
