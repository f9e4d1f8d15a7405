/*
 * Turns a touch's horizontal position into a percentage and shows it as the gauge's fill and the
 * handle's place. The gauge holds the only copy of the value, already clamped, so percent() and
 * the handle read it back from there. Touches go through follow(), which reports changes.
 */
#include "engine/widget/Slider.h"

namespace dov {

bool Slider::init(const std::string& bar, const std::string& filled, const std::string& knob,
                  std::function<void(float)> handler) {
    const ref<Sprite> back = Sprite::create(bar);
    gauge = Gauge::create(filled);
    handle = Sprite::create(knob);
    if (!back || !gauge || !handle) return false;
    moved = std::move(handler);
    setSize(back->size());
    for (const ref<Node>& part : {ref<Node>(back), ref<Node>(gauge), handle}) {
        part->setPosition(size().center());
        addChild(part);
    }
    TouchListener& listener = touch();
    listener.swallows = listener.followsDrags = true;
    listener.began = [this](const Touch& t) {
        const Vec2 at = t.in(*this);
        // The handle is centred on the bar's ends at 0 and 100, so it can stick out there and must
        // be touchable too.
        if (!isShown() || !(Rect({}, size()).contains(at) || handle->bounds().contains(at))) return false;
        follow(t);
        return true;
    };
    listener.moved = [this](const Touch& t) { follow(t); };
    setPercent(0);
    return true;
}

void Slider::setPercent(float percent) {
    gauge->setPercent(percent);
    handle->setPosition(size().width * gauge->percent() / 100, size().height / 2);
}

float Slider::percent() const { return gauge->percent(); }

void Slider::follow(const Touch& touch) {
    // Compares clamped values: dragging on beyond the right end stays at 100 and reports nothing.
    const float before = percent();
    setPercent(touch.in(*this).x / size().width * 100);
    if (moved && percent() != before) moved(percent());
}

}  // namespace dov
