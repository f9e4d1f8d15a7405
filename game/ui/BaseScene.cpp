/*
 * Gives a scene its stack of layers and leads the game's global events into them. `init` creates
 * the layers, subscribes through `listen` and installs the back key handler. Popups and the
 * loading overlay go to the scene that `host` finds, storehouse events to a scene that has
 * entered; during a transition these can be different scenes. The enter and exit hooks maintain
 * `entered`, which also decides whether the back key works.
 */
#include "game/ui/BaseScene.h"

#include "engine/scene/Director.h"
#include "game/app/BackkeyManager.h"
#include "game/app/Events.h"
#include "game/app/LocalizedString.h"
#include "game/ui/AlertView.h"
#include "game/ui/DogAlertBase.h"
#include "game/ui/FoodSpriteForStock.h"
#include "game/ui/HudLayer.h"
#include "game/ui/Routes.h"
#include "game/ui/StorehouseIcon.h"

namespace dov {

BaseScene::BaseScene()
    : visibleSize(director().visibleSize()),
      visibleOrigin(director().visibleOrigin()),
      visibleCenter(director().visibleCenter()) {}

BaseScene* BaseScene::host() {
    const Scene* const scene = director().incomingScene();
    if (!scene) return nullptr;
    // A BaseScene is a layer inside the Scene and not the Scene itself, so it is searched for
    // among the children.
    for (const ref<Node>& child : scene->children()) {
        auto* const base = dynamic_cast<BaseScene*>(child.get());
        if (base && base->hudLayer) return base;  // without layers it can't receive popups yet
    }
    return nullptr;
}

Layer* BaseScene::addLayer(int z) {
    const ref<Layer> layer = Layer::create();
    addChild(layer, z);
    return layer;
}

bool BaseScene::init() {
    if (!Layer::init()) return false;
    // A higher number is drawn in front, so the loading overlay covers even the rank cards, and
    // those cover the popups.
    statusLayer = addLayer(500);
    bonusPopupLayer = addLayer(1000);
    storehouseIconLayer = addLayer(1100);
    popupLayer = addLayer(1200);
    rankupLayer = addLayer(2000);
    // This has to stay the last layer created, because `host` takes a set `hudLayer` as the sign
    // that the others exist too.
    hudLayer = addLayer(4000);
    listen();

    if (const ref<StorehouseIcon> icon = StorehouseIcon::create()) {
        storehouseIcon = icon;
        storehouseIconLayer->addChild(icon);
    }
    onKey([this](Key key) {
        const BackkeyManager& router = *BackkeyManager::getInstance();
        if (key != Key::back || !entered || backKeyPending || !router.isBaseLayerActive()) return;
        // The flag is set before the call, so that an override can clear it again. Otherwise
        // further presses are ignored until the scene enters anew.
        backKeyPending = true;
        backKey();
    });
    return true;
}

void BaseScene::listen() {
    // Two scenes exist during a transition. Popups and overlays go to the incoming one.
    const auto whenHost = [this](auto&& act) {
        return [this, act](const auto&... payload) {
            if (host() == this) act(payload...);
        };
    };
    on(events::addChildToPopupLayer, whenHost([this](const ref<Node>& node) { popupLayer->addChild(node); }));
    on(events::showDogCutin, whenHost([this](const ref<DogAlertBase>& alert) { alert->showOn(popupLayer); }));
    on(events::showRankupStatus, whenHost([this] { routes::showRankup(*rankupLayer); }));
    on(events::showNewCookingPopup, whenHost([this](const events::NewCooking& dish) {
           routes::showFirstCooking(*bonusPopupLayer, dish.food_id);
       }));
    on(events::showDiaShopPopup, whenHost([this] { showDiashopPopup(); }));
    on(events::showHud, whenHost([this] { showHUD(); }));
    on(events::hideHud, [this] { hideHUD(); });  // also if another scene was pushed on top

    const auto whenEntered = [this](auto&& act) {
        return [this, act](const auto&... payload) {
            if (entered) act(payload...);
        };
    };
    on(events::showStorehouseIcon, whenEntered([this] { showStorehouseIcon(); }));
    on(events::hideStorehouseIcon, whenEntered([this] { hideStorehouseIcon(); }));
    on(events::bounceStorehouseIcon, whenEntered([this] { bounceStorehouseIcon(); }));
    on(events::addFoodToStorehouseIcon, whenEntered([this](const ref<FoodSpriteForStock>& food) {
           if (storehouseIcon) storehouseIcon->addFoodSprite(food);
       }));
    on(events::addChildToStorehouseIconLayer,
       whenEntered([this](const ref<Node>& node) { storehouseIconLayer->addChild(node); }));
}

void BaseScene::onEnter() {
    Layer::onEnter();
    entered = true;
    backKeyPending = false;  // the scene may return after a pushed one
}

void BaseScene::onExitTransitionDidStart() {
    Layer::onExitTransitionDidStart();
    // The scene is still visible here, but from now on it ignores the back key and the storehouse
    // events.
    entered = false;
}

void BaseScene::onExit() {
    Layer::onExit();
    // This keeps the flag right even if the scene exits without having been told of a transition.
    entered = false;
}

void BaseScene::visit(Canvas& canvas, const Affine& parentWorld, float parentOpacity) {
    // While the scene shakes, a second copy without the offset fills the gaps at the screen's edges.
    if (const Vec2 away = position(); away != Vec2{})
        Layer::visit(canvas, parentWorld * Affine{1, 0, 0, 1, -away.x, -away.y}, parentOpacity);
    Layer::visit(canvas, parentWorld, parentOpacity);
}

void BaseScene::showStatusHeader(bool toggle) {
    statusHeader = routes::addStatusHeader(*statusLayer, toggle);
}

void BaseScene::showStorehouseIcon() {
    if (storehouseIcon) storehouseIcon->moveIn();
}

void BaseScene::hideStorehouseIcon() {
    if (storehouseIcon) storehouseIcon->moveOut();
}

void BaseScene::bounceStorehouseIcon() {
    if (storehouseIcon) storehouseIcon->bounce();
}

void BaseScene::showDiashopPopup() {
    const AlertView::Texts texts{LocalizedString("base_scene_diashop_popup_title", "ダイヤ不足"),
                                 LocalizedString("base_scene_diashop_popup_body",
                                                 "ダイヤが足りないよ！\nダイヤショップへ行きますか？"),
                                 LocalizedString("base_scene_diashop_popup_cancel", "キャンセル"),
                                 LocalizedString("base_scene_diashop_popup_ok", "ダイヤショップへ")};
    // The first button and the back key need no action, as the alert closes by itself. Because
    // there is a callback, the choice is not sent as an event.
    const auto answered = [this](int index) {
        if (index == AlertView::second) routes::showDiaShop(*popupLayer);
    };
    // The scene's own layer is passed, so the alert opens here whichever scene is the host.
    AlertView::showAlert(1, texts, answered, popupLayer);
}

void BaseScene::showHUD() {
    // Calls are not counted: several requests share one overlay, and a single `hideHUD` takes it
    // away.
    if (hudOverlay) return;
    const ref<HudLayer> overlay = HudLayer::create();
    hudOverlay = overlay;
    hudLayer->addChild(overlay);
}

void BaseScene::hideHUD() {
    // The hide event reaches scenes that show no overlay as well, and they stop here.
    if (!hudOverlay) return;
    hudOverlay->close();
    // The pointer is cleared at once, so the next `showHUD` creates a new overlay without waiting
    // for the old one.
    hudOverlay = nullptr;
}

}  // namespace dov
