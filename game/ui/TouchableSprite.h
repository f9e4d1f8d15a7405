#pragma once

#include "engine/graphics/NineSlice.h"
#include "engine/graphics/Sprite.h"

namespace dov {

/// A picture that handles its own taps. A touch is a tap only while the finger stays close to its start. Of
/// several fingers, only the last one counts. Override `onTouchEnded`, call the base and act if `isTapped`.
/// By default the picture is grey while pressed, and nodes behind it receive the touch, too.
///
/// A template, because sprites, nine-slices and animated characters share it.
template <class Class, class Picture>
class Touchable : public Made<Class, Picture> {
  public:
    static constexpr float tapRoom = 10;  // how far a tap may move, x plus y

    Touchable() {
        TouchListener& listener = this->touch();
        listener.began = [this](const Touch& t) {
            if (!onTouchBegan(t)) return false;
            finger = t.id;
            return true;
        };
        listener.moved = [this](const Touch& t) {
            if (t.id == finger) onTouchMoved(t);
        };
        listener.ended = [this](const Touch& t) {
            if (t.id == finger) onTouchEnded(t);
        };
        listener.cancelled = [this](const Touch& t) {
            if (t.id == finger) onTouchCancelled(t);
        };
    }

    virtual bool onTouchBegan(const Touch& touch) {
        const Vec2 point = inParent(touch);
        if (!this->bounds().contains(point)) {
            selected(false);
            return false;
        }
        touchStartPoint = point;
        isTapped = true;
        selected(true);
        return true;
    }
    virtual void onTouchMoved(const Touch& touch) {
        // Not in the parent's coordinates, because the parent may move with the finger.
        const Vec2 way = touch.position - touch.start;
        if (std::abs(way.x) + std::abs(way.y) > tapRoom) isTapped = false;
        selected(isTapped);
    }
    virtual void onTouchEnded(const Touch&) { selected(false); }
    virtual void onTouchCancelled(const Touch&) {
        isTapped = false;
        selected(false);
    }

    bool getShouldGrayOut() const { return shouldGrayOut; }
    void setShouldGrayOut(bool on) { shouldGrayOut = on; }
    /// Colours the picture and its child sprites grey, or white again.
    void selected(bool on) {
        if (!shouldGrayOut) return;
        const Color color = on ? colors::grey : colors::white;
        this->setColor(color);
        for (const ref<Node>& child : this->children()) {
            if (dynamic_cast<Sprite*>(child.get())) child->setColor(color);
        }
    }

  protected:
    Vec2 inParent(const Touch& touch) const {
        return this->parent() ? touch.in(*this->parent()) : touch.position;
    }
    bool shouldGrayOut = true;
    bool isTapped = false;
    Vec2 touchStartPoint;

  private:
    int finger = 0;
};

class TouchableSprite : public Touchable<TouchableSprite, Sprite> {};
class TouchableScale9Sprite : public Touchable<TouchableScale9Sprite, NineSlice> {};

}  // namespace dov
