#pragma once

#include <string>
#include <vector>

#include "tools/assetc/pictures/Image.h"

namespace dov {

/// A sprite sheet: several pictures in one, and a list of their positions. Pictures are never trimmed or
/// rotated.
class FrameSheet {
  public:
    struct Frame {
        std::string name;
        Image image;
        int x = 0, y = 0;
    };

    explicit FrameSheet(std::vector<Frame> pictures);

    const std::vector<Frame>& frames() const { return placed; }
    Size size() const { return used; }
    std::string png() const;
    /// The positions as a property list, which also contains the sheet's file name.
    std::string plist(const std::string& picture) const;

  private:
    std::vector<Frame> placed;
    Size used;
};

}  // namespace dov
