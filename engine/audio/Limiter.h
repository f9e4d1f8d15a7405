#pragma once

#include <array>
#include <span>

namespace dov::audio {

/// Lowers the volume while the mix would clip, as when ten coins land at once. A look-ahead of a few
/// milliseconds lets the volume change smoothly, without distortion.
class Limiter {
  public:
    static constexpr float ceiling = 0.95f;

    /// Replaces the samples (interleaved channels) by the limited ones, which are delayed by the look-ahead.
    void process(std::span<float> samples);

  private:
    static constexpr size_t blockSize = 256;

    void beginBlock();

    std::array<float, 2 * blockSize> delayed{};
    size_t position = 0;
    float olderPeak = 0;
    float newerPeak = 0;
    float gain = 1;
    float gainStep = 0;
};

}  // namespace dov::audio
