#pragma once

#include <functional>

#include "engine/scene/ColorLayer.h"
#include "engine/scene/Node.h"

namespace dov {

/// The base of popups: it swallows all touches, dims the scene, is animated when it opens and closes,
/// and handles the back key while it is in front. Add the content to `contentLayer`.
///
/// Only the player's first choice counts: a closing popup ignores taps and keys, and its callback runs once.
class PopupBaseLayer : public Made<PopupBaseLayer, ColorLayer> {
  public:
    PopupBaseLayer();
    bool init();

    /// Opens the popup on the scene that the player is about to see, also during a transition and from a
    /// scene's `init`. The callback runs when the popup begins to close; that of most reward cards
    /// (GetPopupBase), when it has closed.
    void show(std::function<void()> closed = {});
    void showOn(Node* layer, std::function<void()> closed = {});
    void showAlert(Node* layer) { showOn(layer); }
    /// Opens a popup that already has a parent, or gets one right after this call.
    virtual void showAnimation(std::function<void()> closed);
    virtual void closeAlert();
    bool isClosing() const { return closing; }
    /// Whether the popup has finished opening and isn't closing yet. Always false for a GetPopupBase.
    bool isOpen() const { return open && !closing; }

    void onEnter() override;
    void onExit() override;

  protected:
    /// Called when the popup is fully open, so not if it was closed before; and never for a GetPopupBase.
    virtual void didShownAlert() {}
    /// Called when the popup has closed; report its outcome here.
    virtual void didCloseAlert() {}
    /// Handles the back key. A popup that must stay open does nothing here.
    virtual void backKey() { closeAlert(); }

    const Size winSize;
    const Size visibleSize;
    const Vec2 visibleOrigin;
    const Vec2 visibleCenter;
    Layer* contentLayer = nullptr;
    ColorLayer* dimLayer = nullptr;
    /// How long the closing animation takes, and the scale to which it shrinks the popup.
    float closingSeconds = 0.15f;
    float closingScale = 0.8f;

  private:
    std::function<void()> closeCallback;
    bool open = false;
    bool closing = false;
};

}  // namespace dov
