#pragma once

namespace dov {

/// At the last rank, experience no longer raises the rank. Once the final goal's reward is taken, a fixed
/// amount of experience earns a fixed number of tickets.
class LevelStopBonusManager {
  public:
    /// Whether the last rank is reached.
    static bool isLevelStop();

    // Progress towards the next bonus. The player may have enough experience for several.
    static int getLeftNum();
    static float getPer();
    static bool isReached();
    /// Pays one bonus and refills the hunt points. Returns whether it was paid.
    static bool getBonus();
};

}  // namespace dov
