#pragma once

#include <vector>

#include "tools/assetc/sounds/Instrument.h"

namespace dov {

/// A piece of music or an effect while it is being mixed.
struct Tape {
    /// Sounds that last beyond the end of a looping tape continue at its beginning.
    Tape(double seconds, bool isLoop);
    void play(const Note& note, unsigned seed);

    std::vector<float> left, right;
    const bool isLoop;
};

}  // namespace dov
