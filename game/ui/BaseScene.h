#pragma once

#include "engine/scene/Layer.h"
#include "engine/scene/Scene.h"

namespace dov {

class HudLayer;
class StatusHeader;
class StorehouseIcon;

/// The base of every full scene: the layers above its picture, the events that fill them, the status header
/// and the back key. A scene acts on keys from its entry until it begins to leave, and takes popups while it
/// is the `host`.
class BaseScene : public Made<BaseScene, Layer> {
  public:
    BaseScene();
    bool init();
    /// The scene that takes popups and the loading overlay now: that of Director::incomingScene, if it has
    /// one.
    static BaseScene* host();

    Layer* getStatusLayer() const { return statusLayer; }
    Layer* getBonusPopupLayer() const { return bonusPopupLayer; }
    Layer* getStorehouseIconLayer() const { return storehouseIconLayer; }
    Layer* getPopupLayer() const { return popupLayer; }
    Layer* getDogCutinLayer() const { return dogCutinLayer; }
    Layer* getDiaPopupLayer() const { return diaPopupLayer; }
    Layer* getRankupLayer() const { return rankupLayer; }
    Layer* getHudLayer() const { return hudLayer; }

    /// With `toggle`, the header carries the home bar.
    void showStatusHeader(bool toggle);
    void showStorehouseIcon();
    void hideStorehouseIcon();
    void bounceStorehouseIcon();
    /// Tells that dia are short and offers the way to the dia shop.
    void showDiashopPopup();
    void showHUD();
    void hideHUD();

    void onEnter() override;
    void onExitTransitionDidStart() override;
    void onExit() override;
    void visit(Canvas& canvas, const Affine& parentWorld, float parentOpacity) override;

  protected:
    /// Handles the back key. An override that stays on the scene ends with `backKeyPending = false`.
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
    Layer* dogCutinLayer = nullptr;
    Layer* diaPopupLayer = nullptr;
    Layer* rankupLayer = nullptr;
    Layer* hudLayer = nullptr;
    HudLayer* hudOverlay = nullptr;
};

}  // namespace dov
