#pragma once

namespace dov {

class Stage;

/// The score of a chase: how far ahead the target is and how long the dog still has. The target gains with
/// every tick of the clock, the dog with every step that meets no obstacle.
class ChaseRace {
  public:
    static constexpr double tickSeconds = 0.125;
    static constexpr int gainPerStep = 20;

    ChaseRace() = default;
    /// A pair hunt uses its own values of the stage.
    ChaseRace(const Stage& stage, bool isPairHunt);

    /// Returns false when the time is over.
    bool tick();
    void step() { distance -= gainPerStep; }

    bool isCaught() const { return distance < 1; }
    int getDistance() const { return distance; }
    /// The target's lead in rows of the field.
    float getLeadInRows() const;
    /// Rounded up.
    int getSecondsLeft() const;

  private:
    int limitTime = 0;
    int targetSpeed = 0;
    int distance = 0;
    double elapsed = 0;
};

}  // namespace dov
