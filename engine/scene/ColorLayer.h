#pragma once

#include "engine/scene/Layer.h"

namespace dov {

/// A layer filled with one colour. Its opacity is the colour's alpha.
class ColorLayer : public Made<ColorLayer, Layer> {
  public:
    /// Without a size it covers the design area.
    bool init(Color fill = colors::clear);
    bool init(Color fill, Size size);
    void draw(Canvas& canvas, const Affine& world, Color shown) override;
};

}  // namespace dov
