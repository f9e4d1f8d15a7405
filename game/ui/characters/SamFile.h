#pragma once

#include <cstdint>
#include <span>
#include <string>
#include <string_view>
#include <vector>

#include "engine/base/Geometry.h"

namespace dov {

/// Where a piece stands: moved, turned, scaled and skewed.
using CutoutAnimTransform = Affine;

/// A picture, by its name beside the animation's file.
struct CutoutAnimImage {
    std::string name;
    Size size;
};

/// A picture on the stage in one frame.
struct CutoutAnimObject {
    static constexpr int none = -1;

    /// From the picture's own box to the stage, in pixels, both with y upward.
    CutoutAnimTransform place;
    Color color;
    uint16_t number = 0;  // the same thing from frame to frame
    uint16_t image = 0;
    /// The piece that it glides into until the next frame: the same thing with the same picture.
    int next = none;
};

/// The pieces of one frame, in drawing order.
using CutoutAnimFrame = std::span<const CutoutAnimObject>;

/// A named section of the animation.
struct CutoutAnimLabel {
    std::string name;
    int first = 0;
    int last = 0;  // included
};

/// A cut-out animation as its file (.sam) tells it: pictures that move over a stage frame by frame, in named
/// sections. Reading refuses whatever is malformed, so the code that plays it needs no checks of their own.
struct SamFile {
    int framesPerSecond = 0;
    Size stage;
    std::vector<CutoutAnimImage> images;
    std::vector<CutoutAnimLabel> sections;  // by first frame

    int frameCount() const { return static_cast<int>(frameStarts.size()) - 1; }
    CutoutAnimFrame frame(int index) const {
        return {pieces.data() + frameStarts[index], pieces.data() + frameStarts[index + 1]};
    }
    const CutoutAnimLabel* section(std::string_view name) const;

    /// False, with the reason, for anything but a sound file.
    bool read(std::string_view bytes, std::string& fault);

    std::vector<CutoutAnimObject> pieces;  // of all frames, one after the other
    std::vector<int> frameStarts;          // and where the last one ends
};

}  // namespace dov
