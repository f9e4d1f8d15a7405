#pragma once

#include <functional>

#include "engine/graphics/Canvas.h"

namespace dov::bench {

/// Runs the game at 60 frames a second, as on a phone, and measures how long each frame blocks the main
/// thread, including waits for the disk, a decoder or the graphics driver. Time that other programs take from
/// the processor doesn't count. Nor does rasterising after the last draw call, which a phone's GPU does.
class FrameWatch {
  public:
    /// Runs this many frames and returns the longest, in milliseconds. `action` runs in the first frame.
    double longestOf(int frames, const std::function<void()>& action = {});

  private:
    Canvas canvas;
};

}  // namespace dov::bench
