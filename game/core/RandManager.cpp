#include "game/core/RandManager.h"

namespace dov {

void RandManager::initData() {
    // PENDING(engine): start from the engine's seed, so that scripts and tests can repeat a play.
    engine.seed(std::random_device{}());
}

int RandManager::generate(int low, int high) {
    if (high <= low) return low;  // a choice among nothing must not leave the caller's table
    return std::uniform_int_distribution<int>(low, high)(engine);
}

float RandManager::generate(float low, float high) {
    const float fraction = static_cast<float>(engine()) * 0x1p-32f;
    return low + (high - low) * fraction;
}

}  // namespace dov
