#include "game/shop/InAppPurchaseManager.h"

#include <algorithm>
#include <cmath>

#include "engine/base/Format.h"
#include "engine/base/Log.h"
#include "engine/scene/Director.h"
#include "game/app/LocalizedString.h"
#include "game/app/Messages.h"
#include "game/backup/BackupManager.h"
#include "game/core/UserData.h"
#include "game/core/tables/MasterTable.h"
#include "game/shop/BeginnerPackManager.h"
#include "game/shop/Events.h"
#include "game/shop/IAPLog.h"
#include "game/shop/InAppPurchaseBridge.h"

namespace dov {
namespace {

using IAPItemData = InAppPurchaseManager::IAPItemData;

bool deliverDia(const IAPItemData& product, bool isRestored) {
    if (product.item_num <= 0) return false;
    return transaction([&] {
        UserData::getInstance()->increaseDia(product.item_num, true);
        UserData::getInstance()->increaseDiaIAP(product.item_num);
        IAPLog::noteDelivery(product.store_id);
        afterCommit([=] {
            if (isRestored) return;
            InAppPurchaseBridge::trackPurchasing(product.store_id);
            InAppPurchaseBridge::trackPurchasingForTapjoy(product.store_id, product.price);
        });
    });
}

}  // namespace

void IAPItemData::read(MasterColumns& columns) {
    columns("price", price)("item_num", item_num)("store_id", store_id);
}

void InAppPurchaseManager::initData() {
    products = masterTable<IAPItemData>("shop_diamond.json");
    std::ranges::stable_sort(products, {}, &IAPItemData::price);
}

IAPItemData InAppPurchaseManager::getItemData(const std::string& productId) const {
    const auto found = std::ranges::find(products, productId, &IAPItemData::store_id);
    return found == products.end() ? IAPItemData() : *found;
}

int InAppPurchaseManager::getBonusNum(const IAPItemData& product) const {
    if (products.empty() || products[0].price <= 0) return 0;
    const float atCheapestRate = product.price * static_cast<float>(products[0].item_num) / products[0].price;
    return product.item_num - static_cast<int>(std::lround(atCheapestRate));
}

void InAppPurchaseManager::updateCurrencyData() {
    didUpdate = false;
    receivedCount = 0;
    hasPriceFailed = false;
    for (const IAPItemData& product : products) InAppPurchaseBridge::addProductId(product.store_id);
    InAppPurchaseBridge::addProductId(BeginnerPackManager::productId);
    InAppPurchaseBridge::getLocalePriceAll();
}

void InAppPurchaseManager::updateCurrency(const std::string& productId, const std::string& priceText,
                                          float price) {
    if (productId == BeginnerPackManager::productId) {
        BeginnerPackManager::getInstance()->setPriceStr(priceText);
        if (price != 0) BeginnerPackManager::getInstance()->setPrice(price);
        checkDidFinishUpdateCurrency();
        return;
    }
    for (IAPItemData& product : products) {
        if (product.store_id != productId) continue;
        product.priceText = priceText;
        if (price != 0) product.price = price;
        checkDidFinishUpdateCurrency();
    }
}

void InAppPurchaseManager::failedUpdateCurrencyData() {
    hasPriceFailed = true;
    checkDidFinishUpdateCurrency();
}

void InAppPurchaseManager::checkDidFinishUpdateCurrency() {
    const size_t expected = products.size() + 1;  // the beginner pack, too
    if (++receivedCount < expected) return;
    didUpdate = !hasPriceFailed;
    if (hasPriceFailed) {
        events::didUpdateCurrencyDataFailed.send();
    } else if (isIOS7) {
        timers.once("send_again", 0.2, [] { events::didUpdateCurrencyData.send(); });
    } else {
        events::didUpdateCurrencyData.send();
    }
}

/// Consumes an earlier purchase of this product that was delivered but not consumed. The store's callbacks
/// don't distinguish two payments for one product, so no new purchase may start while this returns false.
bool InAppPurchaseManager::settleLastPurchase(const std::string& productId) {
    if (!IAPLog::isDelivered(productId)) return true;
    deliveredIds.insert(productId);
    return IAPLog::consume(productId);
}

bool InAppPurchaseManager::isPurchasePending() const {
    return !pendingId.empty() && !isPendingFromAd && InAppPurchaseBridge::isPaid(pendingId).value_or(true);
}

void InAppPurchaseManager::requestPurchase(const std::string& productId) {
    if (isPurchasePending()) return;
    if (settleLastPurchase(productId) && InAppPurchaseBridge::requestPurchasing(productId)) {
        pendingId = productId;
        isPendingFromAd = isConfirmedHere = false;
    } else {
        director().post([] { events::buyItemFailed.send(); });
    }
}

void InAppPurchaseManager::postRequestPurchasing(const std::string& productId) {
    if (getItemData(productId).store_id.empty() || isPurchasePending()) return;
    requestPurchase(productId);
    isPendingFromAd = isConfirmedHere = true;
}

void InAppPurchaseManager::checkRestoreItem() const {
    for (const IAPItemData& product : products) InAppPurchaseBridge::checkRestoreItem(product.store_id);
}

void InAppPurchaseManager::purchaseAnswered(bool isPaid) {
    if (pendingId.empty()) return;
    // The callback names no product and may refer to an earlier purchase, so only the store's payment counts.
    // The store also has one if it refuses to sell a product again that was paid but could not be delivered.
    // If the store can't say, the callback is believed.
    const std::optional<bool> hasPayment = InAppPurchaseBridge::isPaid(pendingId);
    if (isPaid && !hasPayment.value_or(true)) return;
    if (!hasPayment.value_or(isPaid)) {
        if (!hasPayment) pendingId.clear();
        isConfirmedHere = true;  // the popup stops waiting, but the player may still pay
        return events::buyItemFailed.send();
    }
    const std::string productId = std::exchange(pendingId, {});
    if (purchaseFinished(productId, Origin::bought)) {
        events::buyItemComplete.send();
        if (isConfirmedHere) confirmDelivery(productId);
    } else {
        events::buyItemFailed.send();
    }
}

void InAppPurchaseManager::confirmDelivery(const std::string& productId) const {
    const auto [title, body] = getDeliveryMessage(productId);
    tellPlayer(title, body);
}

InAppPurchaseManager::Message InAppPurchaseManager::getDeliveryMessage(const std::string& productId,
                                                                       bool isRestored) const {
    if (productId == BeginnerPackManager::productId) {
        return {
            LocalizedString("beginner_pack_manager_buy_finished_title", "初心者の購入"),
            LocalizedString("beginner_pack_manager_buy_finished_body", "初心者応援パックを購入しました！")};
    }
    const std::string body =
        isRestored ? LocalizedString("dia_shop_popup_restore_body", "ダイヤ%d個の\n購入を復元しました")
                   : LocalizedString("dia_shop_popup_purchase_body", "ダイヤ%d個を購入しました");
    return {LocalizedString("dia_shop_popup_purchase_title", "アプリ内課金"),
            format(body, getItemData(productId).item_num)};
}

std::optional<InAppPurchaseManager::Message> InAppPurchaseManager::takeRestoreMessage() {
    if (restoreMessages.empty()) return {};
    Message first = restoreMessages.front();
    restoreMessages.erase(restoreMessages.begin());
    return first;
}

void InAppPurchaseManager::purchaseFinishedFromAdmob(const std::string& productId) {
    if (productId.empty() || productId != pendingId) {
        log::warning("Ignored a purchase that was not requested by an ad: " + productId);
        return;
    }
    // The player has started this purchase in the shop, not in the ad.
    if (!isPendingFromAd) return purchaseAnswered(true);
    // It may be a repeated callback for an earlier ad.
    if (!InAppPurchaseBridge::isPaid(productId).value_or(true)) return;
    pendingId.clear();
    if (purchaseFinished(productId, Origin::bought)) confirmDelivery(productId);
}

void InAppPurchaseManager::restore(const std::string& productId) {
    restoredIds.push_back(productId);
    if (wasHomeEntered) deliverRestored();
}

void InAppPurchaseManager::deliverRestored() {
    wasHomeEntered = true;
    // A save that has moved to another device will be reset, so its purchases stay in the store.
    if (BackupManager::getBackupStatus() == BackupManager::DID_USE_BACKUP) return;
    for (const std::string& productId : std::exchange(restoredIds, {})) {
        // The store may list a purchase whose callback or consumption is still pending. If it really is
        // another one, the store offers it again at the next start.
        if (productId == pendingId || deliveredIds.contains(productId)) continue;
        if (IAPLog::isDelivered(productId)) {
            settleLastPurchase(productId);
        } else if (purchaseFinished(productId, Origin::restored)) {
            restoreMessages.push_back(getDeliveryMessage(productId, true));
        }
    }
}

bool InAppPurchaseManager::purchaseFinished(const std::string& productId, Origin origin) {
    const bool isDelivered = productId == BeginnerPackManager::productId
                                 ? BeginnerPackManager::getInstance()->purchaseFinished()
                                 : deliverDia(getItemData(productId), origin == Origin::restored);
    if (isDelivered) {
        deliveredIds.insert(productId);
    } else {
        log::warning("Could not deliver a purchase, so it was not consumed: " + productId);
    }
    return isDelivered;
}

}  // namespace dov
