#pragma once

#include <string>

#include "engine/graphics/Sprite.h"

namespace dov {

/// Shows a part of a picture, starting from one side: for gauges and progress bars.
class Gauge : public Made<Gauge, Node> {
  public:
    enum class Grows { right, up };
    Gauge() { setAnchor({0.5f, 0.5f}); }
    /// False when the picture is missing.
    bool init(const std::string& file, Grows side = Grows::right);
    bool init(ref<Picture> shown, Grows side = Grows::right);
    /// Clamped to the range from 0 to 100.
    void setPercent(float percent);
    float percent() const { return shownPercent; }
    void draw(Canvas& canvas, const Affine& world, Color shown) override;
    std::string shownPicture() const override { return picture->file(); }

  private:
    ref<Picture> picture;
    Grows side = Grows::right;
    float shownPercent = 0;
};

}  // namespace dov
