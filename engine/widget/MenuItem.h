#pragma once

#include <functional>

#include "engine/scene/Node.h"

namespace dov {

/// A menu item that can be pressed. It is kept alive during its callback, which may remove it.
class MenuItem : public Made<MenuItem, Node> {
  public:
    using Callback = std::function<void(MenuItem&)>;

    MenuItem() { setAnchor({0.5f, 0.5f}); }
    bool init(Callback tapped = {});
    void setCallback(Callback tapped) { callback = std::move(tapped); }

    bool isEnabled() const { return enabled; }
    virtual void setEnabled(bool on) { enabled = on; }
    bool isSelected() const { return isDown; }
    virtual void selected() { isDown = true; }
    virtual void unselected() { isDown = false; }
    /// Runs the callback if the item is enabled.
    virtual void activate();

  private:
    Callback callback;
    bool enabled = true;
    bool isDown = false;
};

}  // namespace dov
