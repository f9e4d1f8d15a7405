#pragma once

#include <climits>
#include <functional>
#include <string>
#include <vector>

#include "engine/action/Action.h"
#include "engine/base/Geometry.h"
#include "engine/base/Ref.h"
#include "engine/event/Event.h"
#include "engine/event/Touch.h"

namespace dov {

class Canvas;
class Timers;

/// A node of the scene graph: it has a position in its parent, and children that are drawn with it.
///
/// `position` is where the anchor point is, relative to the lower left corner of the parent. While a node is
/// not in the running scene, its actions and timers are paused, and it gets no touches or keys. It receives
/// events until it is removed, and again after it has been added back.
class Node : public Made<Node, Ref> {
  public:
    static constexpr int noTag = -1;
    static constexpr int topmost = INT_MAX;

    Node();
    bool init() { return true; }

    // Transform and appearance
    Vec2 position() const { return position_; }
    void setPosition(Vec2 p);
    void setPosition(float x, float y) { setPosition({x, y}); }
    float scaleX() const { return scale_.x; }
    float scaleY() const { return scale_.y; }
    float scale() const { return scale_.x; }
    virtual void setScale(float x, float y);
    void setScale(float s) { setScale(s, s); }
    float rotation() const { return rotation_; }
    /// Degrees, clockwise.
    void setRotation(float degrees);
    Vec2 anchor() const { return anchor_; }
    void setAnchor(Vec2 fraction);
    /// With `ignored`, the position is that of the lower left corner; the anchor only matters for rotation
    /// and scaling.
    void setIgnoresAnchor(bool ignored);
    /// The size without scaling.
    const Size& size() const { return size_; }
    virtual void setSize(Size s);
    /// The bounding box in the parent's space.
    Rect bounds() const;
    bool isVisible() const { return visible; }
    void setVisible(bool v) { visible = v; }
    int opacity() const { return opacity_; }
    virtual void setOpacity(int o);
    Color color() const { return color_; }
    virtual void setColor(Color c) { color_ = c; }
    /// Whether this node's opacity also applies to its children; off by default.
    bool cascadesOpacity() const { return cascades; }
    void setCascadesOpacity(bool on) { cascades = on; }
    /// Switches cascading on for this node and all descendants, so that they fade together.
    void cascadeOpacityToAll();

    // Parent and children
    int tag() const { return tag_; }
    void setTag(int t) { tag_ = t; }
    const std::string& name() const;
    void setName(const std::string& n);
    Node* parent() const { return parent_; }
    /// In drawing order: by z, then by order of adding. Children with negative z are behind the parent's
    /// picture.
    const std::vector<ref<Node>>& children() const;
    int z() const { return z_; }
    void setZ(int z);
    /// A child that has a parent already is moved here; its actions and timers go on.
    void addChild(ref<Node> child, int z = 0, int tag = noTag);
    Node* childByTag(int tag) const;
    template <class T>
    T* childByTag(int tag) const {
        return dynamic_cast<T*>(childByTag(tag));
    }
    Node* childByName(const std::string& name) const;
    /// Also stops all actions and timers of the node and its descendants.
    void removeFromParent();
    /// Removes the node for reuse: its actions and timers pause, and go on when it has a new parent.
    void detach();
    void removeAllChildren();
    bool isBelow(const Node& ancestor) const;
    /// Visits all descendants, parents before their children.
    void forEachBelow(const std::function<void(Node&)>& visit);

    // Coordinate spaces and visibility
    Affine toParent() const;
    Affine toWorld() const;
    Vec2 worldPoint(Vec2 own) const { return toWorld() * own; }
    Vec2 ownPoint(Vec2 world) const { return toWorld().inverted() * world; }
    /// False when the node or one of its ancestors is hidden.
    bool isShown() const;

    // Entering and leaving the running scene. Overrides must call the base.
    bool isRunning() const { return running; }
    virtual void onEnter();
    virtual void onEnterTransitionDidFinish();
    virtual void onExitTransitionDidStart();
    virtual void onExit();

    // Actions and timers
    /// Starts a copy of the described action.
    void run(const Act& act);
    void stopAllActions();
    bool hasActions() const;
    Timers& timers();
    /// From now on, `update` is called on every frame.
    void scheduleUpdate();
    void unscheduleUpdate();
    virtual void update(float seconds);

    // Events, touches, keys and drawing
    template <class Payload, class Handler>
    Subscription on(Event<Payload>& event, Handler handler) {
        return keepListener(event.listen(std::move(handler)));
    }
    /// The touch listener of this node, created at the first call.
    TouchListener& touch();
    TouchListener* touchListener() const;
    void onKey(std::function<void(Key)> handler);

    /// Draws only this node. `world` transforms from its own space to the design area's; `shown` is its
    /// colour, including the opacity that its parents pass on.
    virtual void draw(Canvas& canvas, const Affine& world, Color shown);
    /// Draws this node and its descendants. Nodes that clip their children, for example, override this.
    virtual void visit(Canvas& canvas, const Affine& parentWorld, float parentOpacity);
    /// Whether a touch at this point may reach this node's children; lists return false outside their
    /// rectangle.
    virtual bool letsTouchThrough(Vec2 world) const;
    /// For tests and scripts: the text that the node shows, if any, and the file of its picture.
    virtual std::string shownText() const { return {}; }
    virtual std::string shownPicture() const { return {}; }

    /// The number of nodes that exist; tests find leaks with it.
    static int alive();

  protected:
    ~Node() override;

  private:
    friend class Ticker;
    friend class InputRouter;
    friend class Director;
    struct Extras;
    Extras& extra();
    Subscription keepListener(Listener listener);
    bool isRemoved() const;
    ref<Node> release(Node& child);
    void enterLike(const Node& newParent);
    void propagate(void (Node::*step)(), bool Node::* state);
    void startTicking();
    void endAll();

    Vec2 position_;
    Vec2 scale_{1, 1};
    Vec2 anchor_{0, 0};
    Size size_;
    float rotation_ = 0;
    mutable Affine local;
    mutable bool localIsOld = true;
    mutable bool childrenAreSorted = true;
    bool anchorIgnored = false;
    bool visible = true;
    bool cascades = false;
    bool running = false;
    bool settled = false;  // running, and its scene is not in a transition
    bool removed = false;  // has left its parent or, as a scene, the stack of scenes
    uint8_t opacity_ = 255;
    Color color_;
    int z_ = 0;
    int tag_ = noTag;
    Node* parent_ = nullptr;
    mutable std::vector<ref<Node>> children_;
    ref<Extras> extras;  // what only few nodes need: actions, timers, listeners, a name
};

}  // namespace dov
