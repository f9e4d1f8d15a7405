#pragma once

#include <functional>
#include <vector>

#include "engine/widget/TouchLayer.h"

namespace dov {

/// A window on a larger content, which code moves. What lies outside its rectangle is neither drawn nor
/// touched. For a content that the finger moves, see ScrollViewEx.
class ScrollView : public Made<ScrollView, TouchLayer> {
  public:
    enum class Direction { horizontal, vertical, both };

    bool init(Size view, ref<Node> content = nullptr);
    /// The content is a direct child, placed by its lower left corner; the view moves it. Resize it freely.
    Node* container() const { return content; }
    void setContainer(ref<Node> content);
    void setDirection(Direction d) { direction = d; }
    Direction scrollDirection() const { return direction; }

    /// Where the container's lower left corner is in the view: 0 at the end of a vertical list, negative at
    /// its top.
    Vec2 offset() const;
    /// The offset is not clamped.
    virtual void setOffset(Vec2 offset, bool animated = false);
    /// Between these two the content may rest. Content shorter than the view stays at its top left.
    Vec2 minOffset() const;
    Vec2 maxOffset() const;
    void showTop() { setOffset({offset().x, minOffset().y}); }
    /// Called whenever the offset changes, also by code.
    void onScroll(std::function<void()> handler) { scrolled = std::move(handler); }

    void visit(Canvas& canvas, const Affine& parentWorld, float parentOpacity) override;
    bool letsTouchThrough(Vec2 world) const override;
    void update(float seconds) override;
    void onEnter() override;

  protected:
    void stopSliding() { sliding = false; }
    virtual void offsetChanged();
    void place(Vec2 offset);
    /// The nearest place where the content may rest, in the direction in which the view scrolls.
    Vec2 restingPlace(Vec2 offset) const;

  private:
    Node* content = nullptr;
    Direction direction = Direction::both;
    bool sliding = false;
    Vec2 slideFrom, slideTo;
    float slideTime = 0;
    std::function<void()> scrolled;
};

}  // namespace dov
