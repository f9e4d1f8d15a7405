#include "engine/audio/Limiter.h"

#include <algorithm>
#include <cmath>
#include <utility>

namespace dov::audio {

void Limiter::process(std::span<float> samples) {
    for (float& sample : samples) {
        if (position % blockSize == 0) beginBlock();
        newerPeak = std::max(newerPeak, std::abs(sample));
        gain += gainStep;
        sample = std::exchange(delayed[position], sample) * gain;
        position = (position + 1) % delayed.size();
    }
}

/// While the older of the two delayed blocks is output, the gain moves to a value at which neither block
/// clips.
void Limiter::beginBlock() {
    constexpr float recovery = 0.02f;  // from half volume back to full in less than a tenth of a second
    const float allowed = ceiling / std::max({olderPeak, newerPeak, ceiling});
    gainStep = (std::min(allowed, gain + recovery) - gain) / blockSize;
    olderPeak = std::exchange(newerPeak, 0);
}

}  // namespace dov::audio
