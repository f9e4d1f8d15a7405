#pragma once

#include <array>
#include <span>

namespace dov::audio {

/// Turns the mix down for as long as it would clip, as when ten coins land at once. It hears a few
/// milliseconds ahead, so the volume glides and the waves keep their shape; what is quiet enough passes as it
/// is.
class Limiter {
  public:
    static constexpr float ceiling = 0.95f;

    /// Takes the next samples, of all channels in turn, and puts those that are due in their place.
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
