#pragma once

#include <string>
#include <vector>

#include "tools/assetc/pictures/Image.h"

namespace dov {

/// Moves a piece's picture onto the stage: x' = a·x + c·y + x0 and y' = b·x + d·y + y0, in points, y
/// downward. The picture's own origin is its upper left corner.
struct Pose {
    double a = 1, b = 0, c = 0, d = 1, x = 0, y = 0;
    /// How much of the picture's opacity is left.
    double fade = 1;

    /// Turned by degrees, clockwise, and scaled around the origin, which comes to lie at (x, y).
    static Pose at(double x, double y, double turn, double scaleX, double scaleY);
    /// What stands in the other's space, seen from outside of this one.
    Pose operator*(const Pose& other) const;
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
    /// The dog's steps, 0.317 s each, end on a frame.
    int framesPerSecond = 30;
    std::vector<Picture> pictures;
    std::vector<Section> sections;

    /// The three files that the game plays, in the order .sam, .plist, .png. The name keeps the pictures
    /// apart from those of other animations.
    std::vector<std::string> files(const std::string& name) const;
};

}  // namespace dov
