#pragma once

#include <optional>
#include <string>

namespace dov {

/// Calls to the phone's store. The store's callbacks arrive at the entry points of this folder, which pass
/// them to InAppPurchaseManager.
class InAppPurchaseBridge {
  public:
    /// Registers a product for `getLocalePriceAll`. The store sends one callback for each.
    static void addProductId(const std::string& productId);
    static void getLocalePriceAll();
    static void getLocalePrice(const std::string& productId);

    /// Opens the store's purchase screen. False when the store can't be reached; no callback follows then.
    static bool requestPurchasing(const std::string& productId);
    /// Whether the store has an unconsumed payment for the product. Empty when the Java side can't say.
    static std::optional<bool> isPaid(const std::string& productId);
    /// Consumes a delivered purchase. Until then the store offers to restore it at every start. False when
    /// the store can't be reached.
    static bool requestConsuming(const std::string& productId);
    /// Does nothing: this store reports restorable purchases by itself.
    static void checkRestoreItem(const std::string&) {}

    static void trackPurchasing(const std::string& productId);
    static void trackPurchasingForTapjoy(const std::string& productId, float price);
};

}  // namespace dov
