#pragma once

#include <string>
#include <vector>

#include "tools/assetc/pictures/Image.h"

namespace dov {

/// Several pictures in one, with a list that says where each lies. Pictures are never trimmed or turned.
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
    /// The list, as a property list; the sheet's own file name stands in it.
    std::string plist(const std::string& picture) const;

  private:
    std::vector<Frame> placed;
    Size used;
};

}  // namespace dov
