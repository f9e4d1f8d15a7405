/*
 * Runs the dia shop's list and turns the events of its rows into purchases, videos and messages.
 * init builds the list while cellIndexes is still empty. showAnimation then asks for the store's
 * prices, and its first callback runs makeView, which fills cellIndexes and reloads the list. The
 * list reads that vector through its callbacks, and fillRow turns an entry into a cell or the
 * banner. Rows don't buy anything themselves: they send events, which init connects to
 * startInAppPurchase and the video offer.
 */
#include "game/shop/screens/DiaShopPopup.h"

#include "engine/base/Format.h"
#include "game/app/GATracker.h"
#include "game/app/LocalizedString.h"
#include "game/app/SoundManager.h"
#include "game/services/Events.h"
#include "game/services/MenuBannerManager.h"
#include "game/services/TapjoyManager.h"
#include "game/shop/Events.h"
#include "game/shop/InAppPurchaseManager.h"
#include "game/shop/ShopManager.h"
#include "game/shop/screens/DiaGetPopup.h"
#include "game/shop/screens/DiaShopCell.h"
#include "game/ui/AlertView.h"
#include "game/ui/Kit.h"
#include "game/ui/Routes.h"
#include "game/ui/paging/ListView.h"

namespace dov {
namespace {

constexpr Vec2 descriptionAt{302, 674};
constexpr Rect listFrame{10, 10, 572, 620};
constexpr float rowHeight = 134;
constexpr Vec2 cellInRow{286, 67};
// 134 + 26 = 160, so the banner's row is taller than the others, and heightOf has to tell the two
// kinds apart.
constexpr float bannerRowHeight = rowHeight + 26;
constexpr Vec2 bannerInRow{286, 101};
// Shares one number range with the packs, which count from 1, and with DiaShopCell::videoIndex,
// 999. The kinds stay distinct as long as there are fewer than 999 packs.
constexpr int bannerIndex = 0;

void openOfferWall() {
    GATracker::trackEvent(GATracker::Category::banner, "diashop_bottom", "tapjoy", 1);
    TapjoyManager::getInstance()->showOfferWall();
}

}  // namespace

void routes::showDiaShop(Node& layer) { DiaShopPopup::create()->showOn(&layer); }

bool DiaShopPopup::init() {
    if (!MenuBasePopup::init(LocalizedString("dia_shop_popup_title", "ダイヤショップ"))) return false;
    kit::text(menuPanel, LocalizedString("dia_shop_popup_desc", "ダイヤを手に入れられるわん"), descriptionAt,
              28);
    // The callbacks look into cellIndexes each time they run, so a change to the vector has to be
    // followed by a reload, as in makeView.
    list = kit::list(
        menuPanel, listFrame,
        {.count = [this] { return static_cast<int>(cellIndexes.size()); },
         .fill = [this](Node& row, int index) { fillRow(row, cellIndexes[index]); },
         .heightOf =
             [this](int index) { return cellIndexes[index] == bannerIndex ? bannerRowHeight : rowHeight; }});

    on(events::inAppPurchaseStart, [this](const auto& start) { startInAppPurchase(start.idx); });
    on(events::diaShopRewardVideoStart, [this] { video.watch(); });
    const auto refreshBanner = [this] {
        // The banner is a weak reference and is empty until its row has been filled. This shows or
        // hides an existing button; whether the row exists at all is decided in makeView.
        if (offerWallBanner) offerWallBanner->setVisible(TapjoyManager::getInstance()->canShowAd());
    };
    on(events::tapjoyClosed, refreshBanner);
    on(events::tapjoyDidLoad, refreshBanner);
    return true;
}

void DiaShopPopup::showAnimation(std::function<void()> closed) {
    MenuBasePopup::showAnimation(std::move(closed));
    // The second callback closes the popup, which would otherwise stay open without rows.
    store.fetchPrices(*contentLayer, [this] { makeView(); }, [this] { closeAlert(); });
}

void DiaShopPopup::backKey() {
    // The purchase callback uses this popup and its contentLayer to report the result, so the back
    // key does nothing while a purchase is running.
    if (!store.isBuying()) closeAlert();
}

// Rebuilds the rows from the current state, so it can run repeatedly. With a video, three packs
// and an offer wall, cellIndexes becomes 999, 1, 2, 3, 0.
void DiaShopPopup::makeView() {
    cellIndexes.clear();
    if (AdManager::getInstance()->canShowDiaShopAd()) {
        cellIndexes.push_back(DiaShopCell::videoIndex);
        video.announce();
    }
    const auto packs = static_cast<int>(InAppPurchaseManager::getInstance()->getAllItemData().size());
    for (int index = 1; index <= packs; ++index) cellIndexes.push_back(index);
    if (TapjoyManager::getInstance()->canShowAd()) cellIndexes.push_back(bannerIndex);
    list->reload();
    list->showRow(0);
}

void DiaShopPopup::fillRow(Node& row, int cellIndex) {
    if (cellIndex != bannerIndex) {
        kit::add(&row, DiaShopCell::create(cellIndex), cellInRow);
        return;
    }
    const std::string picture = MenuBannerManager::getTapjoyForDiashopImagePath();
    offerWallBanner =
        kit::button(&row, kit::plain(picture.c_str()).repeating(), "", bannerInRow, openOfferWall);
    // The row may be filled some time after makeView chose it, so the state of the ad is asked
    // again.
    offerWallBanner->setVisible(TapjoyManager::getInstance()->canShowAd());
}

void DiaShopPopup::startInAppPurchase(int cellIndex) {
    const auto& products = InAppPurchaseManager::getInstance()->getAllItemData();
    // Pack indexes start at 1 and the products at 0: index 3 buys products[2]. The check comes
    // before the subtraction, so index 0 can't become -1.
    if (cellIndex < 1 || cellIndex > std::ssize(products)) return;
    const auto& product = products[cellIndex - 1];
    SoundManager::playSE("sounds/6_se_select.mp3");
    // The callback holds its own copy of the id, because `product` is merely a reference into the
    // manager's data.
    store.buy(*contentLayer, product.store_id, [this, id = product.store_id](bool isDelivered) {
        if (isDelivered) {
            onPurchaseComplete(false, id);
        } else {
            onPurchaseFailed();
        }
    });
}

void DiaShopPopup::onPurchaseComplete(bool isRestored, const std::string& productId) {
    const auto [title, body] = InAppPurchaseManager::getInstance()->getDeliveryMessage(productId, isRestored);
    AlertView::showMessageBox(title, body, {}, contentLayer);
    // Sent for bought and restored packs alike; isRestored affects just the choice of the message.
    events::diaShopPopupDidPurchaseDia.send();
}

void DiaShopPopup::onPurchaseFailed() {
    AlertView::showMessageBox(
        LocalizedString("dia_shop_popup_failed_title", "アプリ内課金"),
        LocalizedString("dia_shop_popup_failed_body", "購入できませんでした。\n再度お試しください。"), {},
        contentLayer);
}

void DiaShopPopup::getVideoReward() {
    // If no reward is given, the popup, the event and the rebuild are all skipped.
    if (!ShopManager::giveVideoReward()) return;
    const int dia = AdManager::getInstance()->getDiashopRewardAdDiaNum();
    DiaGetPopup::create(
        LocalizedString("dia_shop_popup_video_success_title", "特典付き動画"),
        format(LocalizedString("dia_shop_popup_video_success_body", "ダイヤ%d個をゲット！"), dia))
        ->showOn(contentLayer);
    events::diaShopPopupDidPurchaseDia.send();
    // The reward may have changed whether another video can be shown, so the video row is decided
    // anew.
    makeView();
}

}  // namespace dov
