#pragma once

namespace dov {

class Stage;

/// The score of a chase: the target's lead and the time that is left. The lead grows with every tick of the
/// clock, and shrinks with every step of the dog that meets no obstacle.
class ChaseRace {
  public:
    static constexpr double tickSeconds = 0.125;
    static constexpr int gainPerStep = 20;

    ChaseRace() = default;
    /// A stage has separate values for pair hunts.
    ChaseRace(const Stage& stage, bool isPairHunt);

    /// Advances the clock. Returns false when the time is over.
    bool tick();
    void step() { distance -= gainPerStep; }

    bool isCaught() const { return distance < 1; }
    int getDistance() const { return distance; }
    /// The target's lead in rows of the field.
    float getLeadInRows() const;
    /// Rounded up to whole seconds.
    int getSecondsLeft() const;

  private:
    int limitTime = 0;
    int targetSpeed = 0;
    int distance = 0;
    double elapsed = 0;
};

}  // namespace dov
