#pragma once

#include <vector>

#include "tests/support/TemporaryFolder.h"

namespace dov {

/// Opens the audio with a pipe as its output. The mixer runs only as fast as the test reads.
class SoundRecorder {
  public:
    static constexpr int framesPerSecond = 44100;

    SoundRecorder();
    ~SoundRecorder();

    /// Waits for the next sound to begin, and returns this many seconds of its left channel.
    std::vector<float> record(double seconds);

  private:
    std::vector<float> readFrames(size_t count);

    TemporaryFolder folder;
    int pipe = -1;
};

}  // namespace dov
