#include "game/shop/screens/StoreVisit.h"

#include "engine/app/Application.h"
#include "engine/app/Clock.h"
#include "engine/scene/Director.h"
#include "game/app/Events.h"
#include "game/app/LocalizedString.h"
#include "game/core/TimeManager.h"
#include "game/shop/Events.h"
#include "game/shop/InAppPurchaseManager.h"
#include "game/ui/AlertView.h"
#include "game/ui/HudLayer.h"

namespace dov {
namespace {

constexpr double priceSeconds = 10;
constexpr int64_t purchaseTimeout = 30'000'000;  // microseconds

/// On Android the store's own screen covers the paused game. Elsewhere the popup shows that it is waiting.
bool pausesForStore() { return platform() == Platform::android; }

}  // namespace

StoreVisit::StoreVisit() {
    listeners.on(events::didUpdateCurrencyData, [this] {
        if (priceWait.end()) onPrices();
    });
    listeners.on(events::didUpdateCurrencyDataFailed, [this] { priceWait.fail(); });
    listeners.on(events::buyItemComplete, [this] { finishPurchase(true); });
    listeners.on(events::buyItemFailed, [this] { finishPurchase(false); });
    listeners.on(events::applicationDidEnterBackground, [this] { isGameAway = true; });
    listeners.on(events::applicationWillEnterForeground, [this] {
        isGameAway = false;
        extendDeadline();
    });
}

StoreVisit::~StoreVisit() {
    release();
    if (onPurchase) InAppPurchaseManager::getInstance()->confirmPendingPurchase();
}

void StoreVisit::fetchPrices(Node& layer, std::function<void()> ready, std::function<void()> giveUp) {
    InAppPurchaseManager& store = *InAppPurchaseManager::getInstance();
    if (store.getDidUpdate()) return ready();
    const AnswerWait::Alert error{
        LocalizedString("dia_shop_popup_connection_error_title", "エラー"),
        LocalizedString("dia_shop_popup_connection_error_body", "通信状況を確認してください"),
        std::move(giveUp), &layer};
    if (!priceWait.isOnline(error)) return;
    onPrices = std::move(ready);
    priceWait.begin(error, priceSeconds);
    store.updateCurrencyData();
}

void StoreVisit::buy(Node& layer, const std::string& productId, std::function<void(bool)> answered) {
    if (isBuying()) return;
    InAppPurchaseManager& store = *InAppPurchaseManager::getInstance();
    if (store.isPurchasePending()) return tellUnfinished(layer);
    onPurchase = std::move(answered);
    if (pausesForStore()) {
        cover = ModalLayer::create();
        director().pause();
        director().stopAnimation();
    } else {
        cover = HudLayer::create();
    }
    layer.addChild(cover, Node::topmost);
    extendDeadline();
    checkDeadline();
    store.requestPurchase(productId);
}

void StoreVisit::finishPurchase(bool isDelivered) {
    release();
    if (const auto answered = std::exchange(onPurchase, {})) answered(isDelivered);
}

void StoreVisit::extendDeadline() { deadline = deviceClock::uptime() + purchaseTimeout; }

/// Unblocks the screen after the deadline, because a store that never responds must not freeze the game. An
/// unpaid purchase gets no message, because it may still succeed. Posted work runs even while the game is
/// paused.
void StoreVisit::checkDeadline() {
    if (!isGameAway && deviceClock::uptime() > deadline) {
        Node* const layer = cover->parent();
        release();
        if (InAppPurchaseManager::getInstance()->isPurchasePending()) tellUnfinished(*layer);
        return;
    }
    director().post([this, watched = weak<ModalLayer>(cover)] {
        if (watched && watched->parent()) checkDeadline();
    });
}

/// The next start restores a purchase that was paid.
void StoreVisit::tellUnfinished(Node& layer) {
    AlertView::showMessageBox(
        LocalizedString("dia_shop_popup_purchase_title", "アプリ内課金"),
        LocalizedString("dia_shop_popup_unfinished_body",
                        "購入の処理中です。\nしばらく待っても届かないときは、\nアプリを再起動してください。"),
        {}, &layer);
}

void StoreVisit::release() {
    if (!isBuying()) return;
    std::exchange(cover, nullptr)->close();
    if (!pausesForStore()) return;
    director().resume();
    director().startAnimation();
    TimeManager::getInstance()->setToDeviceTime();  // the game's clock stood still meanwhile
}

}  // namespace dov
