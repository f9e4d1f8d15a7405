#include "engine/widget/ScrollViewEx.h"

#include <cmath>

#include "engine/event/InputRouter.h"

namespace dov {
namespace {

constexpr float dragDistance = 5;  // beyond this distance, a touch is a drag and no tap
constexpr float slowest = 30;      // points per second; a slower glide ends

// The fraction of a glide's speed that remains after 1/60 s.
constexpr float friction = 0.95f;
constexpr float frictionOutside = 0.7f;

}  // namespace

bool ScrollViewEx::init(Size view, ref<Node> shown) {
    if (!ScrollView::init(view, std::move(shown))) return false;
    touch().followsDrags = true;
    // A touch that stops the moving list must not tap the button under it.
    touch().shieldsChildren = [this] { return dragging || isGliding(); };
    return true;
}

void ScrollViewEx::setOffset(Vec2 to, bool animated) {
    gliding = false;
    ScrollView::setOffset(to, animated);
}

bool ScrollViewEx::isGliding() const { return gliding && speed.length() >= slowest; }

bool ScrollViewEx::touchBegan(const Touch& touch) {
    if (held || !container() || !isShown() || !letsTouchThrough(touch.position)) return false;
    held = true;
    dragging = isGliding();
    gliding = false;
    stopSliding();
    speed = travelled = {};
    return true;
}

void ScrollViewEx::touchMoved(const Touch& touch) {
    if (!dragging) {
        if ((touch.position - touch.start).length() <= dragDistance) return;
        dragging = true;
        InputRouter::get().takeOver(touch, *this);
    }
    Vec2 way = touch.in(*this) - ownPoint(touch.previous);
    if (scrollDirection() == Direction::horizontal) way.y = 0;
    if (scrollDirection() == Direction::vertical) way.x = 0;
    travelled += way;
    place(bounces ? offset() + way : restingPlace(offset() + way));
}

void ScrollViewEx::touchEnded(const Touch&) { letGo(); }

void ScrollViewEx::touchCancelled(const Touch&) { letGo(); }

void ScrollViewEx::onExit() {
    ScrollView::onExit();
    if (held) letGo();  // a node outside the scene is not told when the finger lifts
}

void ScrollViewEx::letGo() {
    held = dragging = false;
    gliding = true;
    stopSliding();
}

void ScrollViewEx::update(float seconds) {
    if (held) {
        // Averaged over a few steps, because touch events arrive unevenly.
        speed = speed * 0.7f + travelled * (0.3f / seconds);
        travelled = {};
    } else if (gliding) {
        glide(seconds);
    } else {
        ScrollView::update(seconds);
    }
}

void ScrollViewEx::glide(float seconds) {
    if (speed.length() < slowest) {
        gliding = false;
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

void ScrollViewEx::relocateContainer(bool animated) {
    const Vec2 rest = restingPlace(offset());
    if (rest != offset()) setOffset(rest, animated);
}

}  // namespace dov
