#pragma once

#include <string>

namespace dov {

/// The way to the phone's store. Its answers arrive at the entry points of this folder, which hand them to
/// InAppPurchaseManager.
class InAppPurchaseBridge {
  public:
    /// Notes a product for `getLocalePriceAll`, which the store answers once for each.
    static void addProductId(const std::string& productId);
    static void getLocalePriceAll();
    static void getLocalePrice(const std::string& productId);

    /// Opens the store's purchase screen. False when the store can't be reached; no answer follows then.
    static bool requestPurchasing(const std::string& productId);
    /// True when the store holds no payment for the product that is still to be consumed. A store that
    /// can't be asked this is taken at its word.
    static bool isUnpaid(const std::string& productId);
    /// Tells the store that the goods have arrived. Until then it offers to restore them at every start.
    /// False when the store can't be reached.
    static bool requestConsuming(const std::string& productId);
    /// This store reports what can be restored without being asked.
    static void checkRestoreItem(const std::string&) {}

    static void trackPurchasing(const std::string& productId);
    static void trackPurchasingForTapjoy(const std::string& productId, float price);
};

}  // namespace dov
