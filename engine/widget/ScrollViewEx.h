#pragma once

#include "engine/widget/ScrollView.h"

namespace dov {

/// A scroll view that follows the finger; letting go lets the content glide and spring back. A drag may begin
/// on any button inside it; the button then lets the finger go.
class ScrollViewEx : public Made<ScrollViewEx, ScrollView> {
  public:
    bool init(Size view, ref<Node> shown = nullptr);
    /// Without bouncing a finger can't pull the content past its ends.
    void setBounces(bool on) { bounces = on; }
    /// Stops a glide.
    void setOffset(Vec2 to, bool animated = false) override;

    /// From the moment a finger drags the content until it lifts.
    bool isDragging() const { return dragging; }
    void setSwallowsTouches(bool on) { touch().swallows = on; }

    void update(float seconds) override;
    void onExit() override;

  protected:
    bool touchBegan(const Touch& touch) override;
    void touchMoved(const Touch& touch) override;
    void touchEnded(const Touch& touch) override;
    void touchCancelled(const Touch& touch) override;
    /// Brings the content back to where it may rest. Runs when the glide after a touch is over, never inside
    /// `touchEnded`; a view that can't wait for that calls it there after the base.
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
