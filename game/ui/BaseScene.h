#pragma once

#include "engine/scene/Layer.h"
#include "engine/scene/Scene.h"

namespace dov {

class HudLayer;
class StatusHeader;
class StorehouseIcon;

/// The base of most scenes: layers for popups, events that add to them, the status header and the back key. A
/// scene handles the back key from its entry until it begins to leave, and receives popups while it is the
/// `host`.
class BaseScene : public Made<BaseScene, Layer> {
  public:
    BaseScene();
    bool init();
    /// The scene in Director::incomingScene, which receives popups and the loading overlay now, or null.
    static BaseScene* host();

    Layer* getStatusLayer() const { return statusLayer; }
    Layer* getBonusPopupLayer() const { return bonusPopupLayer; }
    Layer* getStorehouseIconLayer() const { return storehouseIconLayer; }
    /// Popups open here, the newest in front. Cards of a new rank open above them.
    Layer* getPopupLayer() const { return popupLayer; }
    Layer* getRankupLayer() const { return rankupLayer; }
    Layer* getHudLayer() const { return hudLayer; }

    /// `toggle` adds the home bar to the header.
    void showStatusHeader(bool toggle);
    void showStorehouseIcon();
    void hideStorehouseIcon();
    void bounceStorehouseIcon();
    /// Tells the player that there are too few dia, and offers to open the dia shop.
    void showDiashopPopup();
    void showHUD();
    void hideHUD();

    void onEnter() override;
    void onExitTransitionDidStart() override;
    void onExit() override;
    void visit(Canvas& canvas, const Affine& parentWorld, float parentOpacity) override;

  protected:
    /// Handles the back key, once. An override that stays on the scene ends with `backKeyPending = false`, so
    /// that the key works again.
    virtual void backKey() {}

    const Size visibleSize;
    const Vec2 visibleOrigin;
    const Vec2 visibleCenter;
    StatusHeader* statusHeader = nullptr;
    StorehouseIcon* storehouseIcon = nullptr;
    bool backKeyPending = false;
    bool entered = false;

  private:
    Layer* addLayer(int z);
    void listen();

    Layer* statusLayer = nullptr;
    Layer* bonusPopupLayer = nullptr;
    Layer* storehouseIconLayer = nullptr;
    Layer* popupLayer = nullptr;
    Layer* rankupLayer = nullptr;
    Layer* hudLayer = nullptr;
    HudLayer* hudOverlay = nullptr;
};

}  // namespace dov
