#pragma once

#include "engine/graphics/Canvas.h"
#include "engine/graphics/Texture.h"
#include "engine/scene/Node.h"

namespace dov {

/// Shows a picture. The node has the picture's size, and its anchor is the centre.
class Sprite : public Made<Sprite, Node> {
  public:
    Sprite() { setAnchor({0.5f, 0.5f}); }
    /// False when the file is missing, so `create` returns null.
    bool init(const std::string& file);
    bool init(ref<Picture> shown);
    /// Without a picture: a white box of that size, for tinting.
    bool init(Size size);
    /// Shows nothing until `setPicture` is called.
    bool init() { return init(Size{}); }

    /// Takes the new picture's size; scale and position stay. Returns false and keeps the old picture when
    /// the file is missing.
    bool setPicture(const std::string& file);
    void setPicture(ref<Picture> shown);
    const ref<Picture>& picture() const { return shownNow; }
    void setFlippedX(bool on) { flippedX = on; }

    void draw(Canvas& canvas, const Affine& world, Color shown) override;
    std::string shownPicture() const override;

  private:
    ref<Picture> shownNow;
    bool flippedX = false;
};

/// Shows pictures one after the other: `sprite->run(frameAnimation(0.1f, {…}).forever())`.
Act frameAnimation(float secondsEach, std::vector<ref<Picture>> pictures);

}  // namespace dov
