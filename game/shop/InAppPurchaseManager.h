#pragma once

#include <set>
#include <string>
#include <vector>

#include "engine/base/Instance.h"
#include "engine/scene/Timers.h"

namespace dov {

class MasterColumns;

/// Dia for money: the store's products and prices, and the delivery of what was bought.
///
/// A purchase is delivered here as soon as the store reports it, whatever screen is shown, and is consumed
/// only after the save has it. What could not be delivered, or was paid while the game was not running, stays
/// with the store, which offers it again at the next start. A "paid" counts only if the store holds the
/// payment for the product that was asked for.
class InAppPurchaseManager : public Instance<InAppPurchaseManager> {
  public:
    struct IAPItemData {
        float price = 0;  // the table's until the store has named its own
        int item_num = 0;
        std::string store_id;
        std::string priceText;  // as the store writes it; empty until it has
        void read(MasterColumns& columns);
    };

    /// The packs of dia, cheapest first. The beginner pack is not among them.
    const std::vector<IAPItemData>& getAllItemData() const { return products; }
    void setAllItemData(std::vector<IAPItemData> list) { products = std::move(list); }
    /// An empty record for an unknown id.
    IAPItemData getItemData(const std::string& productId) const;
    /// How many dia a pack holds beyond what its price would buy at the rate of the cheapest one.
    int getBonusNum(const IAPItemData& product) const;

    /// Asks for all prices. It ends in events::didUpdateCurrencyData or its failure, if the store answers.
    void updateCurrencyData();
    /// Whether the store's prices are known.
    bool getDidUpdate() const { return didUpdate; }
    void setDidUpdate(bool did) { didUpdate = did; }
    /// Old systems need a moment between the last price and the event.
    bool getIsIOS7() const { return isIOS7; }
    void setIsIOS7(bool is) { isIOS7 = is; }

    /// Starts the purchase of a pack of dia or of the beginner pack. It ends in events::buyItemComplete or
    /// events::buyItemFailed. The store's answer names no product, so nothing is started while another
    /// purchase is pending.
    void requestPurchase(const std::string& productId);
    /// Whether a purchase still waits for the store's answer. One that an ad has offered doesn't count: an ad
    /// that is closed without a purchase may never say so, and must not keep the shop from selling.
    bool isPurchasePending() const { return !pendingId.empty() && !isPendingFromAd; }
    /// Lets the manager tell the player when the pending purchase has arrived, because the screen that would
    /// do so has closed.
    void confirmPendingPurchase() { isConfirmedHere = true; }
    struct Message {
        std::string title;
        std::string body;
    };
    /// How a delivery is confirmed.
    Message getDeliveryMessage(const std::string& productId) const;
    void postPurchaseRequest(int index) { requestPurchase(products.at(index).store_id); }
    /// The same for a pack of dia that an ad offers; nothing for an unknown id.
    void postRequestPurchasing(const std::string& productId);
    void checkRestoreItem() const;

    // What the store answers
    void updateCurrency(const std::string& productId, const std::string& priceText, float price);
    void failedUpdateCurrencyData();
    void purchaseAnswered(bool isPaid);
    void purchaseFinishedFromAdmob(const std::string& productId);
    /// Delivers what was paid and never consumed, without a message.
    void restore(const std::string& productId);

  private:
    friend class Instance<InAppPurchaseManager>;
    enum class Origin { bought, restored };
    void initData();
    void checkDidFinishUpdateCurrency();
    bool settleLastPurchase(const std::string& productId);
    bool purchaseFinished(const std::string& productId, Origin origin);

    std::vector<IAPItemData> products;
    bool didUpdate = false;
    bool isIOS7 = false;
    size_t receivedCount = 0;
    bool hasPriceFailed = false;

    std::string pendingId;  // asked for and not yet answered
    bool isPendingFromAd = false;
    bool isConfirmedHere = false;
    std::set<std::string> deliveredIds;  // since the game started
    Timers timers;
};

}  // namespace dov
