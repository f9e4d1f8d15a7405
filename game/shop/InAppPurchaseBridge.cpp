/*
 * Forwards store requests to one Java class by method name. Results come back here only as a bool
 * or an optional; prices and purchase outcomes arrive later as callbacks.
 */
#include "game/shop/InAppPurchaseBridge.h"

#include "engine/java/Java.h"
#include "game/services/AdManager.h"

namespace dov {
namespace {

constexpr java::Class store{"jp/velmora/pravutils/PurchaseManager"};

}  // namespace

void InAppPurchaseBridge::addProductId(const std::string& productId) {
    store.call("addProductId", productId);
}

void InAppPurchaseBridge::getLocalePriceAll() { store.call("getLocalePriceAll"); }

void InAppPurchaseBridge::getLocalePrice(const std::string& productId) {
    store.call("getLocalePrice", productId);
}

bool InAppPurchaseBridge::requestPurchasing(const std::string& productId) {
    AdManager::getInstance()->disableBackgroundResumeAdTemp();  // no ad on the way back from the store
    return store.call("requestPurchasing", productId);
}

std::optional<bool> InAppPurchaseBridge::isPaid(const std::string& productId) {
    const std::optional<bool> isUnpaid = store.tryToAsk<bool>("isUnpaid", productId);
    // The Java side answers the opposite question, so unpaid = true becomes false here. No answer
    // stays empty, and callers pick their own default: isPurchasePending, for instance, then
    // assumes a payment.
    return isUnpaid ? std::optional(!*isUnpaid) : std::nullopt;
}

bool InAppPurchaseBridge::requestConsuming(const std::string& productId) {
    return store.call("requestConsuming", productId);
}

// deliverDia calls this after its commit, and skips it for restored purchases.
void InAppPurchaseBridge::trackPurchasing(const std::string& productId) {
    store.call("trackInAppBilling", productId);
}

void InAppPurchaseBridge::trackPurchasingForTapjoy(const std::string& productId, float price) {
    store.call("trackInAppBillingTapjoy", productId, price);
}

}  // namespace dov
