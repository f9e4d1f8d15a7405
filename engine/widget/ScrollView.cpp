#include "engine/widget/ScrollView.h"

#include <algorithm>

#include "engine/graphics/Canvas.h"

namespace dov {
namespace {

constexpr float slideSeconds = 0.25f;

}  // namespace

bool ScrollView::init(Size view, ref<Node> shown) {
    if (!TouchLayer::init()) return false;
    setSize(view);
    if (shown) setContainer(std::move(shown));
    return true;
}

void ScrollView::setContainer(ref<Node> shown) {
    if (content) content->removeFromParent();
    content = shown;
    if (!content) return;
    content->setIgnoresAnchor(true);
    content->setPosition({});
    addChild(std::move(shown));
}

Vec2 ScrollView::offset() const { return content ? content->position() : Vec2{}; }

void ScrollView::setOffset(Vec2 to, bool animated) {
    sliding = animated;
    slideFrom = offset();
    slideTo = to;
    slideTime = 0;
    if (!animated) place(to);
}

Vec2 ScrollView::minOffset() const {
    const Size full = content ? content->size() : Size{};
    return {std::min(0.0f, size().width - full.width), size().height - full.height};
}

Vec2 ScrollView::maxOffset() const { return {0, std::max(0.0f, minOffset().y)}; }

Vec2 ScrollView::restingPlace(Vec2 at) const {
    const Vec2 low = minOffset();
    const Vec2 high = maxOffset();
    if (direction != Direction::vertical) at.x = std::clamp(at.x, low.x, high.x);
    if (direction != Direction::horizontal) at.y = std::clamp(at.y, low.y, high.y);
    return at;
}

void ScrollView::place(Vec2 to) {
    if (!content || to == offset()) return;
    content->setPosition(to);
    offsetChanged();
}

void ScrollView::visit(Canvas& canvas, const Affine& parentWorld, float parentOpacity) {
    if (!isVisible()) return;
    canvas.clip((parentWorld * toParent()).bounds({{}, size()}));
    Layer::visit(canvas, parentWorld, parentOpacity);
    canvas.endClip();
}

bool ScrollView::letsTouchThrough(Vec2 world) const { return toWorld().bounds({{}, size()}).contains(world); }

void ScrollView::onEnter() {
    TouchLayer::onEnter();
    scheduleUpdate();
}

void ScrollView::update(float seconds) {
    if (!sliding) return;
    slideTime += seconds;
    const float t = std::min(1.0f, slideTime / slideSeconds);
    if (t == 1) sliding = false;
    place(t == 1 ? slideTo : slideFrom + (slideTo - slideFrom) * ease::cubicOut(t));
}

}  // namespace dov
