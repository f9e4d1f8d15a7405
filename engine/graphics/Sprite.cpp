/*
 * Implements the nodes that show a picture, either whole or cut into nine parts, and an action
 * that changes a sprite's picture over time. Pictures come from the cache in `pictures` or from
 * the caller, and setting one also sets the size of the node. `draw` then fits the picture to the
 * current size, so a size set afterwards stretches it.
 */
#include "engine/graphics/Sprite.h"

#include "engine/action/Action.h"
#include "engine/graphics/NineSlice.h"
#include "engine/graphics/Pictures.h"

namespace dov {

bool Sprite::init(const std::string& file) { return setPicture(file); }

bool Sprite::init(ref<Picture> shown) {
    if (!shown) return false;
    setPicture(std::move(shown));
    return true;
}

// Without a picture, `draw` fills this size with the plain colour.
bool Sprite::init(Size size) {
    setSize(size);
    return true;
}

bool Sprite::setPicture(const std::string& file) {
    ref<Picture> found = pictures::get(file);
    if (!found) return false;
    setPicture(std::move(found));
    return true;
}

void Sprite::setPicture(ref<Picture> shown) {
    shownNow = std::move(shown);
    // A null picture leaves the size as it was, so the sprite turns into a filled box of that
    // size.
    if (shownNow) setSize(shownNow->size());
}

void Sprite::draw(Canvas& canvas, const Affine& world, Color shown) {
    const Size box = size();
    if (!shownNow) {
        if (box.width > 0 && box.height > 0) canvas.fill(world, {{0, 0}, box}, shown);
        return;
    }
    if (flippedX) {
        // Mirrors x to `box.width - x`, so the sprite stays in its box: at a width of 100, 0
        // becomes 100 and 30 becomes 70.
        canvas.picture(*shownNow, world * Affine{-1, 0, 0, 1, box.width, 0}, box, shown);
    } else {
        canvas.picture(*shownNow, world, box, shown);
    }
}

std::string Sprite::shownPicture() const { return shownNow ? shownNow->file() : std::string(); }

bool NineSlice::init(const std::string& file, const Rect& cut, const Rect& center, Size size) {
    // Must come before `setSize`, because it sets the size to that of `cut`.
    if (!setPicture(file, cut, center)) return false;
    setSize(size);
    return true;
}

bool NineSlice::init(Size size) {
    setSize(size);
    return true;
}

bool NineSlice::setPicture(const std::string& file, const Rect& cut, const Rect& center) {
    const ref<Picture> whole = pictures::get(file);
    // On failure the old picture, centre and size stay.
    if (!whole) return false;
    shownNow = whole->cut(cut);
    middle = center;
    setSize(cut.size());
    return true;
}

void NineSlice::draw(Canvas& canvas, const Affine& world, Color shown) {
    if (!shownNow) return;
    const Size from = shownNow->size();
    const Size to = size();
    // The lines that cut the picture into nine parts: `u` and `v` in the picture, from its upper left corner,
    // `x` and `y` in the node, from its lower left corner. The borders shrink in a small node.
    const float right = from.width - middle.right();
    const float under = from.height - middle.top();
    // Borders of 20 + 20 in a node 30 wide give 0.75, so each becomes 15 wide and nothing is left
    // for the centre. At a width of 100 the factor stays 1. The inner `max` avoids a division by
    // zero when there are no borders.
    const float squeezeX = std::min(1.f, to.width / std::max(1.f, middle.x + right));
    const float squeezeY = std::min(1.f, to.height / std::max(1.f, middle.y + under));
    const float u[] = {0, middle.x, middle.right(), from.width};
    const float v[] = {0, middle.y, middle.top(), from.height};
    const float x[] = {0, middle.x * squeezeX, to.width - right * squeezeX, to.width};
    // Runs from the top down to 0, because `v` counts downwards and `y` upwards. That is why
    // `y[row + 1]` is the lower edge of a box.
    const float y[] = {to.height, to.height - middle.y * squeezeY, under * squeezeY, 0};
    for (int row = 0; row < 3; ++row) {
        for (int column = 0; column < 3; ++column) {
            const Rect part{u[column], v[row], u[column + 1] - u[column], v[row + 1] - v[row]};
            const Rect box{x[column], y[row + 1], x[column + 1] - x[column], y[row] - y[row + 1]};
            // Parts are empty where a border is 0 or the centre has been squeezed away.
            if (part.width <= 0 || part.height <= 0 || box.width <= 0 || box.height <= 0) continue;
            canvas.picturePart(*shownNow, part, world, box, shown);
        }
    }
}

std::string NineSlice::shownPicture() const { return shownNow ? shownNow->file() : std::string(); }

namespace {

// Needs at least one picture, for the clamp in `update` and the division in `clone`;
// `frameAnimation` ensures that.
class FrameAnimation final : public Action {
  public:
    FrameAnimation(float each, std::vector<ref<Picture>> all)
        : Action(each * static_cast<float>(all.size())), pictures(std::move(all)) {}
    void update(float t) override {
        const auto count = static_cast<int>(pictures.size());
        // With 4 pictures, t = 0.5 gives index 2. At t = 1 the product is 4, which the clamp turns
        // into 3, the last picture.
        const int index = std::clamp(static_cast<int>(t * static_cast<float>(count)), 0, count - 1);
        if (auto* sprite = dynamic_cast<Sprite*>(target)) sprite->setPicture(pictures[index]);
    }
    ref<Action> clone() const override {
        // The constructor takes the time for each picture, so the total is divided again: 0.4 s
        // for 4 pictures gives 0.1 s.
        return new FrameAnimation(static_cast<float>(seconds) / static_cast<float>(pictures.size()),
                                  pictures);
    }

  private:
    std::vector<ref<Picture>> pictures;
};

}  // namespace

Act frameAnimation(float secondsEach, std::vector<ref<Picture>> pictures) {
    // Each null removed also shortens the animation by `secondsEach`.
    std::erase(pictures, nullptr);  // skips missing frames
    if (pictures.empty()) return delay(0);
    return ref<Action>(new FrameAnimation(secondsEach, std::move(pictures)));
}

}  // namespace dov
