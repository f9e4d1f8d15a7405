#pragma once

#include <array>
#include <string>
#include <vector>

#include "tools/assetc/pictures/Image.h"

namespace dov {

/// Moves a piece's picture onto the stage: x' = a·x + c·y + x0 and y' = b·x + d·y + y0, in points, y
/// downward. The picture's own origin is its upper left corner.
struct Pose {
    double a = 1, b = 0, c = 0, d = 1, x = 0, y = 0;
    /// Red, green, blue and opacity, each multiplied into the picture.
    std::array<int, 4> colour = {255, 255, 255, 255};

    bool operator==(const Pose&) const = default;
    /// The pose that turns (degrees, clockwise) and scales around the picture's point (fromX, fromY), which
    /// comes to lie at (toX, toY).
    static Pose around(double fromX, double fromY, double toX, double toY, double turn = 0, double scaleX = 1,
                       double scaleY = 1);
};

/// A cut-out animation: pictures that move over a stage, frame by frame, in named sections. A section lasts
/// one frame less than it has, so a loop needs its first frame again at the end.
struct Animation {
    struct Picture {
        std::string name;
        Image image;
    };
    struct Piece {
        /// Pieces are drawn in this order; the same number is the same thing from frame to frame.
        int number = 0;
        int picture = 0;
        Pose pose;
    };
    struct Section {
        std::string name;
        std::vector<std::vector<Piece>> frames;
    };

    Size stage;
    int framesPerSecond = 24;
    std::vector<Picture> pictures;
    std::vector<Section> sections;

    /// The three files that the game plays, in the order .sam, .plist, .png. The name keeps the pictures
    /// apart from those of other animations.
    std::vector<std::string> files(const std::string& name) const;
};

}  // namespace dov
