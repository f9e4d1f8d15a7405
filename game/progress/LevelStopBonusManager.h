#pragma once

namespace dov {

/// At the last rank, experience no longer raises the rank. Once the final goal's reward was taken it brings
/// tickets instead: so many for so much experience.
class LevelStopBonusManager {
  public:
    /// Whether the last rank is reached.
    static bool isLevelStop();

    // The way to the next bonus; there may already be enough for several.
    static int getLeftNum();
    static float getPer();
    static bool isReached();
    /// Pays one bonus, and all hunt points come back. False when it is not reached.
    static bool getBonus();
};

}  // namespace dov
