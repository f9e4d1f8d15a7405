#include "engine/widget/ScrollView.h"

#include <algorithm>
#include <cmath>

#include "engine/event/InputRouter.h"
#include "engine/graphics/Canvas.h"

namespace dov {
namespace {

constexpr float dragDistance = 5;  // from here on a finger moves the list and taps nothing in it
constexpr float slideSeconds = 0.25f;
constexpr float slowest = 30;  // a glide of fewer points a second is over

// What is left of a glide's speed after a sixtieth of a second.
constexpr float friction = 0.95f;
constexpr float frictionOutside = 0.7f;

}  // namespace

bool ScrollView::init(Size view, ref<Node> shown) {
    if (!TouchLayer::init()) return false;
    setSize(view);
    touch().followsDrags = true;
    // A finger that stops the list does not tap what is under it.
    touch().shieldsChildren = [this] { return dragging || isGliding(); };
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
    motion = animated ? Motion::slide : Motion::none;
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

void ScrollView::offsetChanged() {
    if (scrolled) scrolled();
}

void ScrollView::relocateContainer(bool animated) {
    const Vec2 rest = restingPlace(offset());
    if (rest != offset()) setOffset(rest, animated);
}

void ScrollView::visit(Canvas& canvas, const Affine& parentWorld, float parentOpacity) {
    if (!isVisible()) return;
    canvas.clip((parentWorld * toParent()).bounds({{}, size()}));
    Layer::visit(canvas, parentWorld, parentOpacity);
    canvas.endClip();
}

bool ScrollView::letsTouchThrough(Vec2 world) const { return toWorld().bounds({{}, size()}).contains(world); }

bool ScrollView::isGliding() const { return motion == Motion::glide && speed.length() >= slowest; }

bool ScrollView::touchBegan(const Touch& touch) {
    if (held || !content || !touchEnabled || !isShown() || !letsTouchThrough(touch.position)) return false;
    held = true;
    dragging = isGliding();
    motion = Motion::none;
    speed = travelled = {};
    return true;
}

void ScrollView::touchMoved(const Touch& touch) {
    if (!dragging) {
        if ((touch.position - touch.start).length() <= dragDistance) return;
        dragging = true;
        InputRouter::get().takeOver(touch, *this);
    }
    Vec2 way = touch.in(*this) - ownPoint(touch.previous);
    if (direction == Direction::horizontal) way.y = 0;
    if (direction == Direction::vertical) way.x = 0;
    travelled += way;
    place(bounces ? offset() + way : restingPlace(offset() + way));
}

void ScrollView::touchEnded(const Touch&) { letGo(); }

void ScrollView::touchCancelled(const Touch&) { letGo(); }

void ScrollView::onEnter() {
    TouchLayer::onEnter();
    scheduleUpdate();
}

void ScrollView::onExit() {
    TouchLayer::onExit();
    if (held) letGo();  // nobody tells a node outside the scene when the finger lifts
}

void ScrollView::letGo() {
    held = dragging = false;
    motion = Motion::glide;
}

void ScrollView::update(float seconds) {
    if (held) {
        // Averaged over a few steps, because fingers report unevenly.
        speed = speed * 0.7f + travelled * (0.3f / seconds);
        travelled = {};
    } else if (motion == Motion::glide) {
        glide(seconds);
    } else if (motion == Motion::slide) {
        slide(seconds);
    }
}

void ScrollView::glide(float seconds) {
    if (speed.length() < slowest) {
        motion = Motion::none;
        relocateContainer(true);
        return;
    }
    const Vec2 to = offset() + speed * seconds;
    const Vec2 inside = restingPlace(to);
    const auto slowed = [&](float pace, bool isInside) {
        if (!isInside && !bounces) return 0.0f;
        return pace * std::pow(isInside ? friction : frictionOutside, seconds * 60);
    };
    speed = {slowed(speed.x, to.x == inside.x), slowed(speed.y, to.y == inside.y)};
    place(bounces ? to : inside);
}

void ScrollView::slide(float seconds) {
    slideTime += seconds;
    const float t = std::min(1.0f, slideTime / slideSeconds);
    if (t == 1) motion = Motion::none;
    place(t == 1 ? slideTo : slideFrom + (slideTo - slideFrom) * ease::cubicOut(t));
}

}  // namespace dov
