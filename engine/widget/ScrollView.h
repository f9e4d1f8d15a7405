#pragma once

#include <functional>
#include <vector>

#include "engine/widget/TouchLayer.h"

namespace dov {

/// A window on a larger content. What lies outside its rectangle is neither drawn nor touched. Dragging moves
/// the content, letting go lets it glide and spring back. A drag may begin on any button in the list;
/// the button then lets the finger go.
class ScrollView : public Made<ScrollView, TouchLayer> {
  public:
    enum class Direction { horizontal, vertical, both };

    bool init(Size view, ref<Node> content = nullptr);
    /// The content is a direct child, placed by its lower left corner; the view moves it. Resize it freely.
    Node* container() const { return content; }
    void setContainer(ref<Node> content);
    void setDirection(Direction d) { direction = d; }
    Direction scrollDirection() const { return direction; }
    /// Without bouncing a finger can't pull the content past its ends.
    void setBounces(bool on) { bounces = on; }

    /// Where the container's lower left corner is in the view: 0 at the end of a vertical list, negative at
    /// its top.
    Vec2 offset() const;
    /// Stops a glide. The offset is not clamped.
    virtual void setOffset(Vec2 offset, bool animated = false);
    /// Between these two the content may rest. Content shorter than the view stays at its top left.
    Vec2 minOffset() const;
    Vec2 maxOffset() const;
    void showTop() { setOffset({offset().x, minOffset().y}); }
    /// Called whenever the offset changes, also by code.
    void onScroll(std::function<void()> handler) { scrolled = std::move(handler); }

    /// From the moment a finger drags the content until it lifts.
    bool isDragging() const { return dragging; }
    void setTouchEnabled(bool on) { touchEnabled = on; }
    void setSwallowsTouches(bool on) { touch().swallows = on; }

    void visit(Canvas& canvas, const Affine& parentWorld, float parentOpacity) override;
    bool letsTouchThrough(Vec2 world) const override;
    void update(float seconds) override;
    void onEnter() override;
    void onExit() override;

  protected:
    bool touchBegan(const Touch& touch) override;
    void touchMoved(const Touch& touch) override;
    void touchEnded(const Touch& touch) override;
    void touchCancelled(const Touch& touch) override;
    /// Brings the content back to where it may rest. Runs when the glide after a touch is over, never inside
    /// `touchEnded`; a view that can't wait for that calls it there after the base.
    virtual void relocateContainer(bool animated);
    virtual void offsetChanged();
    void place(Vec2 offset);
    /// The nearest place where the content may rest, in the direction in which the view scrolls.
    Vec2 restingPlace(Vec2 offset) const;

  private:
    enum class Motion { none, glide, slide };
    bool isGliding() const;
    void letGo();
    void glide(float seconds);
    void slide(float seconds);

    Node* content = nullptr;
    Direction direction = Direction::both;
    bool bounces = true;
    bool touchEnabled = true;
    bool held = false;
    bool dragging = false;
    Motion motion = Motion::none;
    Vec2 speed;      // of the finger, then of the glide, in points a second
    Vec2 travelled;  // by the finger since the last step
    Vec2 slideFrom, slideTo;
    float slideTime = 0;
    std::function<void()> scrolled;
};

}  // namespace dov
