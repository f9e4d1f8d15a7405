#pragma once

#include <vector>

#include "engine/widget/TouchLayer.h"

namespace dov {

/// Shows a part of a larger content, which code scrolls. Content outside the view is neither drawn nor
/// touched. For scrolling by finger, see ScrollViewEx.
class ScrollView : public Made<ScrollView, TouchLayer> {
  public:
    enum class Direction { horizontal, vertical, both };

    bool init(Size view, ref<Node> content = nullptr);
    /// The content is a direct child, placed by its lower left corner; the view moves it. It may be resized
    /// at any time.
    Node* container() const { return content; }
    void setContainer(ref<Node> content);
    void setDirection(Direction d) { direction = d; }
    Direction scrollDirection() const { return direction; }

    /// Where the container's lower left corner is in the view: 0 at the end of a vertical list, negative at
    /// its top.
    Vec2 offset() const;
    /// Does not clamp the offset; a subclass may.
    virtual void setOffset(Vec2 offset, bool animated = false);
    /// Scrolling by finger ends within this range of offsets. Content smaller than the view stays at its top
    /// left.
    Vec2 minOffset() const;
    Vec2 maxOffset() const;
    void showTop() { setOffset({offset().x, minOffset().y}); }

    void visit(Canvas& canvas, const Affine& parentWorld, float parentOpacity) override;
    bool letsTouchThrough(Vec2 world) const override;
    void update(float seconds) override;
    void onEnter() override;

  protected:
    void stopSliding() { sliding = false; }
    /// Called whenever the offset changes, also by code.
    virtual void offsetChanged() {}
    void place(Vec2 offset);
    /// The nearest offset in which scrolling may end, changed only in the view's scroll direction.
    Vec2 restingPlace(Vec2 offset) const;

  private:
    Node* content = nullptr;
    Direction direction = Direction::both;
    bool sliding = false;
    Vec2 slideFrom, slideTo;
    float slideTime = 0;
};

}  // namespace dov
