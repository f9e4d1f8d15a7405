#pragma once

#include <vector>

#include "tests/support/TemporaryFolder.h"

namespace dov {

/// Opens the audio on a pipe in place of a loudspeaker. The mixer runs only as fast as the test listens.
class SoundRecorder {
  public:
    static constexpr int framesPerSecond = 44100;

    SoundRecorder();
    ~SoundRecorder();

    /// Waits for the next sound to begin, and returns that long a piece of its left channel.
    std::vector<float> record(double seconds);

  private:
    std::vector<float> readFrames(size_t count);

    TemporaryFolder folder;
    int pipe = -1;
};

}  // namespace dov
