/*
 * Ties the counter cell to a dog power: the stepper reads and writes its level, from 0 to 5.
 */
#pragma once

#include "game/core/DogPower.h"
#include "game/debug/editors/CounterDebugCell.h"

namespace dov {

class DogPowerupDebugCell final : public Made<DogPowerupDebugCell, CounterDebugCell> {
  public:
    // The lambdas hold a reference, so the power must outlive the cell.
    bool init(DogPower& power) {
        return CounterDebugCell::init(
            power.getId(), 5, [&power] { return power.getLevel(); },
            [&power](int level) { power.changeLevel(level); });
    }
};

}  // namespace dov
