#pragma once

#include <functional>

#include "engine/scene/ColorLayer.h"
#include "engine/scene/Node.h"

namespace dov {

/// The base of every popup: it takes all touches, dims what lies behind, opens and closes softly, and is the
/// one that answers the back key while it is the newest. Put what should open with it into `contentLayer`.
///
/// The first answer counts: a popup that is closing takes no tap and no key, and its callback runs once.
class PopupBaseLayer : public Made<PopupBaseLayer, ColorLayer> {
  public:
    PopupBaseLayer();
    bool init();

    /// Puts it on the scene's popup layer and opens it. The callback runs when it begins to close.
    void show(std::function<void()> closed = {});
    /// The same on a layer of the caller's.
    void showAlert(Node* layer);
    /// Opens a popup that has its parent already, or gets it right after.
    virtual void showAnimation(std::function<void()> closed);
    virtual void closeAlert();

  protected:
    ~PopupBaseLayer() override;
    /// The popup is fully open.
    virtual void didShownAlert() {}
    /// The popup is gone; report its outcome here.
    virtual void didCloseAlert() {}
    /// What the back key does. A popup that must stay does nothing here.
    virtual void backKey() { closeAlert(); }

    const Size winSize;
    const Size visibleSize;
    const Vec2 visibleOrigin;
    const Vec2 visibleCenter;
    Layer* contentLayer = nullptr;
    ColorLayer* dimLayer = nullptr;
    /// How it leaves: fading, and shrinking to that size.
    float closingSeconds = 0.15f;
    float closingScale = 0.8f;

  private:
    std::function<void()> closeCallback;
    bool closing = false;
};

}  // namespace dov
