#include "engine/widget/Gauge.h"

#include <algorithm>

#include "engine/graphics/Pictures.h"

namespace dov {

bool Gauge::init(const std::string& file, Grows from) { return init(pictures::get(file), from); }

bool Gauge::init(ref<Picture> shown, Grows from) {
    if (!shown) return false;
    picture = std::move(shown);
    side = from;
    setSize(picture->size());
    return true;
}

void Gauge::setPercent(float percent) {
    shownPercent = percent > 0 ? std::min(percent, 100.0f) : 0;  // 0 also for NaN, the result of 0 / 0
}

void Gauge::draw(Canvas& canvas, const Affine& world, Color shown) {
    Size part = size();
    (side == Grows::right ? part.width : part.height) *= shownPercent / 100;
    if (part.width == 0 || part.height == 0) return;
    const float top = side == Grows::right ? 0 : size().height - part.height;
    canvas.picturePart(*picture, {{0, top}, part}, world, {{}, part}, shown);
}

}  // namespace dov
