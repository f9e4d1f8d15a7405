#pragma once

#include <string>

#include "engine/graphics/Canvas.h"
#include "engine/graphics/Texture.h"
#include "engine/scene/Node.h"

namespace dov {

/// A picture that keeps its edges when it grows: a rectangle cut from the file, with a centre that stretches.
/// Both count in pixels from the upper left corner, the centre's from that of the cut.
class NineSlice : public Made<NineSlice, Node> {
  public:
    NineSlice() { setAnchor({0.5f, 0.5f}); }
    bool init(const std::string& file, const Rect& cut, const Rect& center, Size size);
    /// The node gets the size of the cut.
    bool init(const std::string& file, const Rect& cut, const Rect& center);
    /// An empty one, for `setPicture`.
    bool init(Size size);
    /// Replaces the picture; children, position and listeners stay, the size falls back to the cut's.
    bool setPicture(const std::string& file, const Rect& cut, const Rect& center);

    void draw(Canvas& canvas, const Affine& world, Color shown) override;
    std::string shownPicture() const override;

  private:
    ref<Picture> shownNow;
    Rect middle;
};

}  // namespace dov
