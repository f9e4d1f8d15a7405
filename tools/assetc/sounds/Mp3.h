#pragma once

#include <string>
#include <vector>

namespace dov {

constexpr int samplesPerSecond = 44100;

/// Samples from -1 to 1; stereo sounds are interleaved.
struct Sound {
    std::vector<float> samples;
    bool isStereo = false;
    bool isLoop = false;
};

std::string mp3(const Sound& sound);

}  // namespace dov
