/*
 * Keeps the lead and the clock of a chase, from values picked once for single or pair hunts.
 */
#include "game/chase/ChaseRace.h"

#include <cmath>

#include "game/chase/Stage.h"

namespace dov {

ChaseRace::ChaseRace(const Stage& stage, bool isPairHunt)
    : limitTime(isPairHunt ? stage.getLimitTimePairhunt() : stage.getLimitTime()),
      targetSpeed(isPairHunt ? stage.getTargetSpeedPairhunt() : stage.getTargetSpeed()),
      distance(isPairHunt ? stage.getDistancePairhunt() : stage.getDistance()) {}

bool ChaseRace::tick() {
    // The lead also grows on the tick that returns false.
    distance += targetSpeed;
    if (elapsed >= limitTime) return false;
    elapsed += tickSeconds;
    return true;
}

float ChaseRace::getLeadInRows() const {
    constexpr float distancePerRow = 30;
    return static_cast<float>(distance) / distancePerRow;
}

// With a limit of 10, one tick leaves 9.875, shown as 10.
int ChaseRace::getSecondsLeft() const { return static_cast<int>(std::ceil(limitTime - elapsed)); }

}  // namespace dov
