#pragma once

#include <cstdint>
#include <string>

#include "engine/base/Instance.h"

namespace dov {

/// The beginner pack: a costume and 150 dia for money. The offer starts with the third order and ends with
/// the purchase, or 48 hours after the player first opened it.
class BeginnerPackManager : public Instance<BeginnerPackManager> {
  public:
    static constexpr const char* productId = "jp.velmora.dovrelin_item_beginner_pack";

    bool canGetBeginnerPack() const;
    /// Whether the player owns the pack's costume. The pack is then no longer sold.
    bool isSoldOut() const;
    /// Starts the 48 hours, unless they were started before.
    void startCountdown();
    /// Once startCountdown was called: the seconds until the offer ends, below 0 when it is over.
    int64_t getLeftTime() const;

    /// Delivers the pack, whether it is still on offer or not: it has been paid for. InAppPurchaseManager
    /// starts the purchase and calls this. False if that could not be stored.
    bool purchaseFinished();

    const std::string& getPriceStr() const { return priceText; }
    void setPriceStr(const std::string& text) { priceText = text; }
    float getPrice() const { return price; }
    void setPrice(float amount) { price = amount; }
    /// The regular price, twice that of the offer, in whole units of the store's currency.
    std::string getRegularPriceStr() const;

    // For the developers' tools
    void changeLeftTime(int seconds);
    void resetLeftTime();

  private:
    std::string priceText = "¥600";
    float price = 600;
};

}  // namespace dov
