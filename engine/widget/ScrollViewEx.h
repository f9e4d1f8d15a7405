#pragma once

#include "engine/widget/ScrollView.h"

namespace dov {

/// A scroll view that follows the finger; on release the content glides on and springs back. A drag may begin
/// on any button inside it, whose touch is then cancelled.
class ScrollViewEx : public Made<ScrollViewEx, ScrollView> {
  public:
    bool init(Size view, ref<Node> shown = nullptr);
    /// Without bouncing a finger can't pull the content past its ends.
    void setBounces(bool on) { bounces = on; }
    /// Also stops gliding.
    void setOffset(Vec2 to, bool animated = false) override;

    /// True while a finger drags the content or has stopped its glide.
    bool isDragging() const { return dragging; }
    void setSwallowsTouches(bool on) { touch().swallows = on; }

    void update(float seconds) override;
    void onExit() override;

  protected:
    bool touchBegan(const Touch& touch) override;
    void touchMoved(const Touch& touch) override;
    void touchEnded(const Touch& touch) override;
    void touchCancelled(const Touch& touch) override;
    /// Moves the content back into its range, when the glide after a touch is over. A subclass that can't
    /// wait calls this function in its own `touchEnded`, after that of the base class.
    virtual void relocateContainer(bool animated);

  private:
    bool isGliding() const;
    void letGo();
    void glide(float seconds);

    bool bounces = true;
    bool held = false;
    bool dragging = false;
    bool gliding = false;
    Vec2 speed;      // of the finger, then of the glide, in points a second
    Vec2 travelled;  // by the finger since the last step
};

}  // namespace dov
