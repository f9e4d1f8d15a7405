#pragma once

#include <string>
#include <vector>

#include "tools/assetc/pictures/Image.h"

namespace dov {

/// Transforms a piece's picture to the stage: x' = a·x + c·y + x0 and y' = b·x + d·y + y0, in points, y
/// downward. The picture's origin is its upper left corner.
struct Pose {
    double a = 1, b = 0, c = 0, d = 1, x = 0, y = 0;
    /// The picture's opacity, from 0 to 1.
    double fade = 1;

    /// Scales and rotates around the origin (in degrees, clockwise), then moves the origin to (x, y).
    static Pose at(double x, double y, double turn, double scaleX, double scaleY);
    /// Applies `other` first, then this pose.
    Pose operator*(const Pose& other) const;
};

/// A cut-out animation: pictures that move over a stage, frame by frame, in named sections. The last frame of
/// a loop has no duration, so it must repeat the first one.
struct Animation {
    struct Picture {
        std::string name;
        Image image;
    };
    struct Piece {
        /// The position in the drawing order, which is the same in all frames.
        int number = 0;
        int picture = 0;
        Pose pose;
    };
    struct Section {
        std::string name;
        std::vector<std::vector<Piece>> frames;
    };

    Size stage;
    int framesPerSecond = 30;
    std::vector<Picture> pictures;
    std::vector<Section> sections;

    /// The three files that the game plays, in the order .sam, .plist, .png. `name` becomes part of the
    /// pictures' names, which must be unique.
    std::vector<std::string> files(const std::string& name) const;
};

}  // namespace dov
