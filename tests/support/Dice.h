#pragma once

#include "game/core/RandManager.h"

namespace dov {

/// Makes the next roll between `low` and `high` give `number`.
inline void rollNext(int low, int high, int number) {
    RandManager& random = *RandManager::getInstance();
    for (uint32_t seed = 1;; ++seed) {
        random.setEngine(std::mt19937(seed));
        if (random.generate(low, high) != number) continue;
        random.setEngine(std::mt19937(seed));
        return;
    }
}

}  // namespace dov
