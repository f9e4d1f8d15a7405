#pragma once

#include <functional>

#include "engine/graphics/Canvas.h"

namespace dov::bench {

/// Plays frames at the rate of a screen, so that background loading has the time that it has on a phone, and
/// measures how long each blocks the main thread: by its work, or by waiting for the disk, a decoder or the
/// driver. Time that other programs had the processor doesn't count, nor does rasterising after the frame's
/// last draw call, which a phone leaves to its GPU.
class FrameWatch {
  public:
    /// The milliseconds of the longest of this many frames. `action` runs in the first one.
    double longestOf(int frames, const std::function<void()>& action = {});

  private:
    Canvas canvas;
};

}  // namespace dov::bench
