/*
 * Implements the scene tree. A parent holds references to its children, while a child's `parent_`
 * is a bare link that is cleared when they separate. Entering and leaving spread downwards through
 * two flags, `running` and `settled`, and adding or detaching a node brings its flags in line with
 * its new place. Callbacks may change the tree, so the loops that enter, leave or end nodes work
 * on copies. Less common state sits in `extras`, made on first use. Drawing walks down the tree
 * and passes on the combined transform and opacity.
 */
#include "engine/scene/Node.h"

#include <algorithm>
#include <cmath>

#include "engine/base/FrameEnd.h"
#include "engine/base/Guarded.h"
#include "engine/graphics/Canvas.h"
#include "engine/scene/Director.h"
#include "engine/scene/NodeExtras.h"
#include "engine/scene/Ticker.h"

namespace dov {
namespace {

int nodesAlive = 0;

}  // namespace

Node::Node() { ++nodesAlive; }

Node::~Node() {
    // The ticker must forget the node before its memory goes.
    if (extras && extras->tickerSlot >= 0) Ticker::remove(*this);
    for (const ref<Node>& child : children_) {
        // A child may outlive its parent if something else holds it, so its link must not dangle.
        child->parent_ = nullptr;
        child->removed = true;
    }
    --nodesAlive;
}

int Node::alive() { return nodesAlive; }

Node::Extras& Node::extra() {
    if (!extras) extras = new Extras();
    return *extras;
}

void Node::setPosition(Vec2 p) {
    position_ = p;
    localIsOld = true;
}

void Node::setScale(float x, float y) {
    scale_ = {x, y};
    localIsOld = true;
}

void Node::setRotation(float degrees) {
    rotation_ = degrees;
    localIsOld = true;
}

void Node::setAnchor(Vec2 fraction) {
    anchor_ = fraction;
    localIsOld = true;
}

void Node::setIgnoresAnchor(bool ignored) {
    anchorIgnored = ignored;
    localIsOld = true;
}

void Node::setSize(Size s) {
    size_ = s;
    localIsOld = true;
}

// Clamped before the cast, which would otherwise turn 300 into 44.
void Node::setOpacity(int o) { opacity_ = static_cast<uint8_t>(std::clamp(o, 0, 255)); }

void Node::cascadeOpacityToAll() {
    setCascadesOpacity(true);
    forEachBelow([](Node& node) { node.setCascadesOpacity(true); });
}

Affine Node::toParent() const {
    if (localIsOld) {
        localIsOld = false;
        const Vec2 center{anchor_.x * size_.width, anchor_.y * size_.height};
        // With the anchor ignored, the position means the lower left corner, so the anchor point
        // lies further in: position (10, 10) and centre (50, 25) give (60, 35).
        const Vec2 base = anchorIgnored ? position_ + center : position_;
        float cosine = 1;
        float sine = 0;
        if (rotation_ != 0) {
            // Negated so that positive degrees turn clockwise while y points up.
            const float radians = -rotation_ * static_cast<float>(M_PI) / 180;
            cosine = std::cos(radians);
            sine = std::sin(radians);
        }
        local = {cosine * scale_.x, sine * scale_.x, -sine * scale_.y, cosine * scale_.y, 0, 0};
        // Shifts the node so that its anchor point lands on `base`, whatever the scale and
        // rotation. With scale 2, centre (50, 25) and base (200, 100), `moved` is (100, 50) and
        // the corner lands at (100, 50).
        const Vec2 moved = local * center;
        local.tx = base.x - moved.x;
        local.ty = base.y - moved.y;
    }
    return local;
}

Affine Node::toWorld() const {
    Affine world = toParent();
    // Each parent is applied on the left, so a point passes through the node's own transform first
    // and the root's last.
    for (const Node* node = parent_; node; node = node->parent_) world = node->toParent() * world;
    return world;
}

Rect Node::bounds() const { return toParent().bounds({0, 0, size_.width, size_.height}); }

bool Node::isShown() const {
    for (const Node* node = this; node; node = node->parent_) {
        if (!node->visible) return false;
    }
    return true;
}

const std::string& Node::name() const {
    static const std::string none;
    return extras ? extras->name : none;
}

void Node::setName(const std::string& n) { extra().name = n; }

const std::vector<ref<Node>>& Node::children() const {
    if (!childrenAreSorted) {
        // Sorting waits until someone needs the order, so many additions cost one sort. It is
        // stable: children with equal z keep their order in the list, and later ones are drawn on
        // top.
        childrenAreSorted = true;
        std::stable_sort(children_.begin(), children_.end(),
                         [](const ref<Node>& a, const ref<Node>& b) { return a->z_ < b->z_; });
    }
    return children_;
}

void Node::setZ(int z) {
    if (z_ == z) return;
    z_ = z;
    if (parent_) parent_->childrenAreSorted = false;
}

void Node::addChild(ref<Node> child, int z, int tag) {
    if (!child) return;
    // Uses `release` and not `detach`, so a move between two running parents causes no exit and
    // enter callbacks, and actions go on.
    if (child->parent_) child->parent_->release(*child);
    child->parent_ = this;
    child->removed = false;
    child->z_ = z;
    if (tag != noTag) child->tag_ = tag;
    // Appending keeps a sorted list sorted unless the new z is lower than the last: after 0 and 5,
    // adding 3 needs a sort, adding 5 doesn't.
    if (!children_.empty() && children_.back()->z_ > z) childrenAreSorted = false;
    children_.push_back(child);
    // Comes last, because the callbacks may look at the tree or remove the child again.
    child->enterLike(*this);
}

/// Calls the enter or exit callbacks that the new parent has already had.
void Node::enterLike(const Node& newParent) {
    // A running node has moved to a parent that isn't running, so it gets its exit calls, in the
    // same order as in `detach`.
    if (running && !newParent.running) {
        if (settled) onExitTransitionDidStart();
        onExit();
        return;
    }
    if (!running && newParent.running) onEnter();
    // `onEnter` may have removed the node again.
    if (running && newParent.settled && !settled) onEnterTransitionDidFinish();
}

/// Takes the child out of the list, leaving its actions and timers in place.
ref<Node> Node::release(Node& child) {
    const auto found =
        std::find_if(children_.begin(), children_.end(), [&](auto& node) { return node.get() == &child; });
    if (found == children_.end()) return nullptr;
    // Taken before the erase, which might otherwise drop the last reference.
    ref<Node> leaving = *found;
    children_.erase(found);
    leaving->parent_ = nullptr;
    return leaving;
}

Node* Node::childByTag(int tag) const {
    const auto found =
        std::find_if(children_.begin(), children_.end(), [&](auto& node) { return node->tag_ == tag; });
    return found == children_.end() ? nullptr : found->get();
}

Node* Node::childByName(const std::string& wanted) const {
    const auto found =
        std::find_if(children_.begin(), children_.end(), [&](auto& node) { return node->name() == wanted; });
    return found == children_.end() ? nullptr : found->get();
}

void Node::removeFromParent() {
    if (!parent_) return;
    detach();
    // This is the difference from `detach`, which leaves actions and timers in place for a node
    // that will be added again.
    endAll();
}

void Node::detach() {
    if (!parent_) return;
    // Keeps the node alive until the frame end, even if the parent held the last reference, since
    // the code below and the caller still use it.
    frameEnd::keep(parent_->release(*this));
    if (settled) onExitTransitionDidStart();
    if (running) onExit();
    removed = !parent_;  // `onExit` may have added it to a new parent
}

bool Node::isRemoved() const {
    const Node* root = this;
    while (root->parent_) root = root->parent_;
    // Only the topmost node of a detached branch is marked as removed, so the question goes to the
    // root.
    return root->removed;
}

bool Node::isBelow(const Node& ancestor) const {
    for (const Node* node = parent_; node; node = node->parent_) {
        if (node == &ancestor) return true;
    }
    return false;
}

void Node::removeAllChildren() {
    const std::vector<ref<Node>> leaving = children_;
    for (const ref<Node>& child : leaving) {
        // The callbacks of an earlier child may have moved this one elsewhere.
        if (child->parent_ == this) child->removeFromParent();
    }
}

/// Stops all actions and timers of the node and its descendants.
void Node::endAll() {
    const auto end = [](Node& node) {
        if (!node.extras) return;
        node.stopAllActions();
        node.unscheduleUpdate();
        if (node.extras->timers) node.extras->timers->cancelAll();
    };
    end(*this);
    forEachBelow(end);
}

void Node::forEachBelow(const std::function<void(Node&)>& visitor) {
    // The copy also holds references, so a visitor may remove nodes without destroying those still
    // to be visited.
    const std::vector<ref<Node>> all = children_;
    for (const ref<Node>& child : all) {
        visitor(*child);
        child->forEachBelow(visitor);
    }
}

/// Calls `step` on each child whose `state` differs from this node's. A callback may add or remove children,
/// or make this node leave again, so the loop runs on a copy and checks each child again.
void Node::propagate(void (Node::*step)(), bool Node::* state) {
    // The callers set their flag before calling this, so `reached` is the value that the children
    // should take on. If a callback flips it back, the remaining children are skipped.
    const bool reached = this->*state;
    for (const ref<Node>& child : std::vector(children())) {
        if (child->parent_ == this && child->*state != reached && this->*state == reached)
            guarded([&] { (child.get()->*step)(); });
    }
}

void Node::onEnter() {
    running = true;
    // A scene has no parent, so `addChild` doesn't clear this mark for it.
    removed = false;
    startTicking();
    propagate(&Node::onEnter, &Node::running);
}

void Node::onEnterTransitionDidFinish() {
    settled = true;
    propagate(&Node::onEnterTransitionDidFinish, &Node::settled);
}

void Node::onExitTransitionDidStart() {
    settled = false;
    propagate(&Node::onExitTransitionDidStart, &Node::settled);
}

void Node::onExit() {
    running = false;
    // Leaves the ticker but keeps actions and timers, so `onEnter` can resume them.
    if (extras && extras->tickerSlot >= 0) Ticker::remove(*this);
    propagate(&Node::onExit, &Node::running);
}

void Node::startTicking() {
    // Does nothing until the node is running. `onEnter` calls it again, so actions and timers may
    // be set up beforehand.
    if (running && extras && extras->needsTicker()) Ticker::add(*this);
}

void Node::run(const Act& act) {
    const ref<Action> action = act.get()->clone();  // copied, because the same Act may run on several nodes
    // Listed before it starts, so that `stopAllActions` finds it even when called during the
    // start.
    extra().actions.push_back(new RunningAction(action));
    action->start(*this);
    startTicking();
}

void Node::stopAllActions() {
    if (!extras) return;
    // The list is emptied first, so an action that is started while others end goes into the new
    // list and isn't ended with them.
    for (const ref<RunningAction>& started : std::exchange(extras->actions, {})) started->end();
}

bool Node::hasActions() const {
    return extras &&
           std::any_of(extras->actions.begin(), extras->actions.end(), [](auto& a) { return a->alive; });
}

Timers& Node::timers() {
    if (!extra().timers) {
        extras->timers = std::make_unique<Timers>();
        extras->timers->setFree(false);
        // A timer may start when the node isn't ticking, so starting one puts it on the ticker if
        // the node is running.
        extras->timers->onStart = [this] { startTicking(); };
    }
    return *extras->timers;
}

void Node::scheduleUpdate() {
    extra().updates = true;
    startTicking();
}

void Node::unscheduleUpdate() {
    if (extras) extras->updates = false;
}

void Node::update(float) {}

Subscription Node::keepListener(Listener listener) {
    // Both conditions are needed: a scene below a pushed one isn't running but still on the stack,
    // so it goes on hearing events.
    listener.muteWhen([this] { return !running && isRemoved(); });
    return extra().listeners.keep(std::move(listener));
}

TouchListener& Node::touch() {
    if (!extra().touch) extras->touch = std::make_unique<TouchListener>();
    return *extras->touch;
}

TouchListener* Node::touchListener() const { return extras ? extras->touch.get() : nullptr; }

void Node::onKey(std::function<void(Key)> handler) {
    extra().keys.push_back(std::make_shared<std::function<void(Key)>>(std::move(handler)));
}

bool Node::letsTouchThrough(Vec2) const { return true; }

Vec2 Touch::in(const Node& node) const { return node.ownPoint(position); }

void Node::draw(Canvas&, const Affine&, Color) {}

void Node::visit(Canvas& canvas, const Affine& parentWorld, float parentOpacity) {
    if (!visible) return;
    const Affine world = parentWorld * toParent();
    const float strength = parentOpacity * static_cast<float>(opacity_) / 255;
    // Without cascading, children start again from full strength and ignore the opacity of this
    // node and those above it.
    const float passedOn = cascades ? strength : 1;
    const auto& all = children();
    size_t next = 0;
    // Children with negative z are drawn behind the node's own content. The list is sorted, so the
    // second loop goes on where this one stops.
    for (; next < all.size() && all[next]->z_ < 0; ++next) all[next]->visit(canvas, world, passedOn);
    // With a parent at 1, opacity 128 and colour alpha 255, this gives 128. At 0 the node's own
    // drawing is skipped, but its children are still visited.
    const auto shownAlpha = static_cast<uint8_t>(std::lround(strength * color_.a));
    if (shownAlpha > 0) draw(canvas, world, {color_.r, color_.g, color_.b, shownAlpha});
    for (; next < all.size(); ++next) all[next]->visit(canvas, world, passedOn);
}

}  // namespace dov
