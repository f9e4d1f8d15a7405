#pragma once

#include <cstdint>
#include <vector>

#include "tests/economy/Diary.h"
#include "tests/economy/Plan.h"

namespace dov::economy {

/// How a simulated player plays. No player pays money or watches videos.
struct Habits {
    const char* name = "";
    /// The hours of the day at which a visit begins.
    std::vector<double> hours{8.5, 12.5, 17.5, 21.5};
    /// Whether the player chases animals. The quick hunt never fails, but brings less meat.
    bool chases = true;
    int firstChasesLost = 0;
    bool buysToolLevels = true;
    bool buysTrapLevels = true;
    bool buysStoves = true;
    bool buysRest = true;
    /// Whether to buy cookware before the last extra order. The final goal requires all of it.
    bool buysCookwareEarly = true;
};

/// Plays a new save to the final goal by calling the game's managers, without screens. The guild and the food
/// traders are left out. The results of chases and other games of skill are only assumed.
class Player {
  public:
    explicit Player(Habits ofPlayer) : habits(std::move(ofPlayer)) {}

    Diary play();
    Diary playFirstVisit();

  private:
    void playTutorial();
    /// Plays for this long and returns the longest wait with nothing to do, in seconds.
    int visit(int seconds);
    void takePresents();
    void pass(int64_t seconds);
    double today() const;

    static Plan makePlan();
    /// Does the most urgent thing. Like each step below, returns the seconds that a real player would need,
    /// or 0 if there was nothing to do.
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
