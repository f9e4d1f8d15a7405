#pragma once

#include "engine/scene/Layer.h"
#include "engine/scene/Node.h"

namespace dov {

/// A layer with touch callbacks, for menus, lists and similar widgets.
class TouchLayer : public Made<TouchLayer, Layer> {
  public:
    bool init() {
        if (!Layer::init()) return false;
        TouchListener& listener = touch();
        listener.swallows = true;
        listener.began = [this](const Touch& t) { return touchBegan(t); };
        listener.moved = [this](const Touch& t) { touchMoved(t); };
        listener.ended = [this](const Touch& t) { touchEnded(t); };
        listener.cancelled = [this](const Touch& t) { touchCancelled(t); };
        return true;
    }

  protected:
    /// Returns whether the layer wants the rest of this touch.
    virtual bool touchBegan(const Touch&) { return false; }
    virtual void touchMoved(const Touch&) {}
    virtual void touchEnded(const Touch&) {}
    virtual void touchCancelled(const Touch&) {}
};

}  // namespace dov
