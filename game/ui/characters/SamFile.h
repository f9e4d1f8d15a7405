#pragma once

#include <cstdint>
#include <span>
#include <string>
#include <string_view>
#include <vector>

#include "engine/base/Geometry.h"

namespace dov {

/// The position, rotation, scale and skew of a piece.
using CutoutAnimTransform = Affine;

/// A picture, named without the animation's folder.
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
    uint16_t number = 0;  // identifies the piece in all frames
    uint16_t image = 0;
    /// The index of the same piece with the same picture in the next frame, for interpolation.
    int next = none;
};

/// The pieces of one frame, in drawing order.
using CutoutAnimFrame = std::span<const CutoutAnimObject>;

struct CutoutAnimLabel {
    std::string name;
    int first = 0;
    int last = 0;  // included
};

/// The content of a cut-out animation file (.sam): pictures that move over a stage frame by frame, in named
/// sections. Malformed files are refused, so the code that plays them needs no checks.
struct SamFile {
    int framesPerSecond = 0;
    Size stage;
    std::vector<CutoutAnimImage> images;
    std::vector<CutoutAnimLabel> sections;  // sorted by first frame

    int frameCount() const { return static_cast<int>(frameStarts.size()) - 1; }
    CutoutAnimFrame frame(int index) const {
        return {pieces.data() + frameStarts[index], pieces.data() + frameStarts[index + 1]};
    }
    const CutoutAnimLabel* section(std::string_view name) const;

    /// Returns false and sets `fault` when the file is malformed.
    bool read(std::string_view bytes, std::string& fault);

    std::vector<CutoutAnimObject> pieces;  // of all frames, one after the other
    std::vector<int> frameStarts;          // each frame's first index in `pieces`, then the end
};

}  // namespace dov
