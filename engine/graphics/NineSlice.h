#pragma once

#include <string>

#include "engine/graphics/Canvas.h"
#include "engine/graphics/Texture.h"
#include "engine/scene/Node.h"

namespace dov {

/// A picture that stretches without making its borders thicker. `cut` is the part of the file to use, and
/// `center` the part of `cut` that stretches, both in pixels from the upper left corner.
class NineSlice : public Made<NineSlice, Node> {
  public:
    NineSlice() { setAnchor({0.5f, 0.5f}); }
    bool init(const std::string& file, const Rect& cut, const Rect& center, Size size);
    /// Shows nothing until `setPicture` is called.
    bool init(Size size);
    /// Replaces the picture. The node gets the size of `cut`; its children, position and listeners stay.
    bool setPicture(const std::string& file, const Rect& cut, const Rect& center);

    void draw(Canvas& canvas, const Affine& world, Color shown) override;
    std::string shownPicture() const override;

  private:
    ref<Picture> shownNow;
    Rect middle;
};

}  // namespace dov
