#pragma once

#include <optional>
#include <set>
#include <string>
#include <vector>

#include "engine/base/Instance.h"
#include "engine/scene/Timers.h"

namespace dov {

class MasterColumns;

/// In-app purchases: the store's products and prices, and the delivery of what was bought.
///
/// A purchase is delivered as soon as the store reports it, on any screen, and consumed only after the
/// delivery is stored. Until then it remains in the store, which restores it at the next start; it is then
/// delivered when the player enters the home. The store's "paid" counts only if it has a payment for the
/// requested product.
class InAppPurchaseManager : public Instance<InAppPurchaseManager> {
  public:
    struct IAPItemData {
        float price = 0;  // the table's price until the store has sent its own
        int item_num = 0;
        std::string store_id;
        std::string priceText;  // in the store's format; empty until the store has sent it
        void read(MasterColumns& columns);
    };

    /// The packs of dia, cheapest first. The beginner pack is not among them.
    const std::vector<IAPItemData>& getAllItemData() const { return products; }
    void setAllItemData(std::vector<IAPItemData> list) { products = std::move(list); }
    /// An empty record for an unknown id.
    IAPItemData getItemData(const std::string& productId) const;
    /// How many more dia a pack has than its price would buy at the rate of the cheapest pack.
    int getBonusNum(const IAPItemData& product) const;

    /// Requests all prices. If the store responds, events::didUpdateCurrencyData or
    /// didUpdateCurrencyDataFailed follows.
    void updateCurrencyData();
    /// Whether the store's prices are known.
    bool getDidUpdate() const { return didUpdate; }
    void setDidUpdate(bool did) { didUpdate = did; }
    /// Old systems need a short delay between the last price and the event.
    bool getIsIOS7() const { return isIOS7; }
    void setIsIOS7(bool is) { isIOS7 = is; }

    /// Starts the purchase of a pack of dia or of the beginner pack. events::buyItemComplete or
    /// events::buyItemFailed follows, unless the store never responds. Its callback names no product, so
    /// nothing is started while another purchase is pending.
    void requestPurchase(const std::string& productId);
    /// Whether a paid purchase still waits for the store's callback. An unpaid one doesn't count, because the
    /// store may never report that the player has cancelled it. Neither do those that an ad has offered.
    bool isPurchasePending() const;
    /// Makes the manager notify the player when the pending purchase is delivered, because the popup that
    /// would do so has closed.
    void confirmPendingPurchase() { isConfirmedHere = true; }
    struct Message {
        std::string title;
        std::string body;
    };
    Message getDeliveryMessage(const std::string& productId, bool isRestored = false) const;
    /// Delivers the purchases that the store has restored, and from now on also those that it restores later.
    /// Call this when the player enters the home, because on the title a backup may still replace the save.
    void deliverRestored();
    /// Removes and returns the next message about a restored purchase.
    std::optional<Message> takeRestoreMessage();
    void postPurchaseRequest(int index) { requestPurchase(products.at(index).store_id); }
    /// Starts the purchase of a pack of dia that an ad offers. Ignores an unknown id.
    void postRequestPurchasing(const std::string& productId);
    void checkRestoreItem() const;

    // Callbacks of the store
    void updateCurrency(const std::string& productId, const std::string& priceText, float price);
    void failedUpdateCurrencyData();
    void purchaseAnswered(bool isPaid);
    void purchaseFinishedFromAdmob(const std::string& productId);
    /// For a purchase that was paid but never consumed. The store reports it while the game starts.
    /// `deliverRestored` delivers it, unless that was done before, and the home shows the message.
    void restore(const std::string& productId);

  private:
    friend class Instance<InAppPurchaseManager>;
    enum class Origin { bought, restored };
    void initData();
    void checkDidFinishUpdateCurrency();
    bool settleLastPurchase(const std::string& productId);
    bool purchaseFinished(const std::string& productId, Origin origin);
    void confirmDelivery(const std::string& productId) const;

    std::vector<IAPItemData> products;
    bool didUpdate = false;
    bool isIOS7 = false;
    size_t receivedCount = 0;
    bool hasPriceFailed = false;

    std::string pendingId;  // the last request that may still be paid
    bool isPendingFromAd = false;
    bool isConfirmedHere = false;          // no popup notifies the player of the delivery
    std::vector<std::string> restoredIds;  // not delivered yet
    bool wasHomeEntered = false;
    std::set<std::string> deliveredIds;    // `deliverRestored` ignores these
    std::vector<Message> restoreMessages;  // not shown yet
    Timers timers;
};

}  // namespace dov
