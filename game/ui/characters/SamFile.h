#pragma once

#include <cstdint>
#include <string>
#include <string_view>
#include <vector>

#include "engine/base/Geometry.h"

namespace dov {

/// A cut-out animation as its file (.sam) tells it: pictures that move over a stage frame by frame, in named
/// sections. Reading refuses whatever is malformed, so players need no checks of their own.
struct SamFile {
    /// A picture, by its name beside the animation's file.
    struct Image {
        std::string name;
        Size size;
    };
    /// A picture on the stage in one frame.
    struct Piece {
        static constexpr int none = -1;

        /// From the picture's own box to the stage, in pixels, both with y upward.
        Affine place;
        Color color;
        uint16_t number = 0;  // the same thing from frame to frame
        uint16_t image = 0;
        /// The piece that it glides into until the next frame: the same thing with the same picture.
        int next = none;
    };
    struct Section {
        std::string name;
        int first = 0;
        int last = 0;  // included
    };

    int framesPerSecond = 0;
    Size stage;
    std::vector<Image> images;
    std::vector<Section> sections;  // by first frame

    int frameCount() const { return static_cast<int>(frameStarts.size()) - 1; }
    /// In drawing order.
    const Piece* begin(int frame) const { return pieces.data() + frameStarts[frame]; }
    const Piece* end(int frame) const { return pieces.data() + frameStarts[frame + 1]; }
    const Section* section(std::string_view name) const;

    /// False, with the reason, for anything but a sound file.
    bool read(std::string_view bytes, std::string& fault);

    std::vector<Piece> pieces;     // of all frames, one after the other
    std::vector<int> frameStarts;  // and where the last one ends
};

}  // namespace dov
