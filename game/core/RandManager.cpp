/*
 * Seeds one engine and draws integers and fractions from it.
 */
#include "game/core/RandManager.h"

#include "engine/app/Seed.h"

namespace dov {

void RandManager::initData() { engine.seed(seed::next()); }

int RandManager::generate(int low, int high) {
    if (high <= low) return low;  // the distribution requires an ascending range
    return std::uniform_int_distribution<int>(low, high)(engine);
}

float RandManager::generate(float low, float high) {
    // Scales 32 bits to a fraction. The highest values round up to 1 as floats, so `high` itself
    // can be returned.
    const float fraction = static_cast<float>(engine()) * 0x1p-32f;
    return low + (high - low) * fraction;
}

}  // namespace dov
