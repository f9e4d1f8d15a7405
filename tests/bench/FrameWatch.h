#pragma once

#include <functional>

#include "engine/graphics/Canvas.h"

namespace dov::bench {

/// Plays frames at the pace of a screen, so that what is loaded ahead has the time it has on a phone, and
/// says how long the main thread was held up in them: by its work, and by waiting for the disk, a decoder or
/// the driver. Neither the time that other programs had the processor counts, nor the rasterising after the
/// frame's last draw call, which a phone leaves to its graphics processor.
class FrameWatch {
  public:
    /// The milliseconds of the longest of that many frames. The first of them begins with `action`.
    double longestOf(int frames, const std::function<void()>& action = {});

  private:
    Canvas canvas;
};

}  // namespace dov::bench
