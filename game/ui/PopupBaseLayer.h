#pragma once

#include <functional>

#include "engine/scene/ColorLayer.h"
#include "engine/scene/Node.h"

namespace dov {

/// The base of every popup: it takes all touches, dims what lies behind, opens and closes softly, and is the
/// one that handles the back key while it is the newest. Put what should open with it into `contentLayer`.
///
/// Only the player's first choice counts: a popup that is closing takes no tap and no key, and its callback
/// runs once.
class PopupBaseLayer : public Made<PopupBaseLayer, ColorLayer> {
  public:
    PopupBaseLayer();
    bool init();

    /// Opens it on the popup layer of the scene that the player is about to see, also during a transition and
    /// from a scene's `init`. The callback runs when it begins to close.
    void show(std::function<void()> closed = {});
    /// The same on a layer of the caller's.
    void showOn(Node* layer, std::function<void()> closed = {});
    void showAlert(Node* layer) { showOn(layer); }
    /// Opens a popup that has its parent already, or gets it right after.
    virtual void showAnimation(std::function<void()> closed);
    virtual void closeAlert();
    bool isClosing() const { return closing; }

    void onEnter() override;
    void onExit() override;

  protected:
    /// Asks the scene for a place on its layer for this kind of popup.
    virtual void joinScene();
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
