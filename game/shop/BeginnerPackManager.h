#pragma once

#include <cstdint>
#include <string>

#include "engine/base/Instance.h"

namespace dov {

/// The offer of a costume and 150 dia for money. It comes with the third order, and ends when it is bought or
/// 48 hours after the player first looked at it.
class BeginnerPackManager : public Instance<BeginnerPackManager> {
  public:
    static constexpr const char* productId = "jp.velmora.dovrelin_item_beginner_pack";

    bool canGetBeginnerPack() const;
    /// The player owns the pack's costume, and so is never sold the pack.
    bool isSoldOut() const;
    /// Starts the 48 hours, unless they have started.
    void startCountdown();
    /// In seconds; below 0 when the time is over.
    int64_t getLeftTime() const;

    /// Delivers the pack, whether it is still on offer or not: it has been paid for. InAppPurchaseManager
    /// starts the purchase and calls this. False when the save could not take it.
    bool purchaseFinished();

    const std::string& getPriceStr() const { return priceText; }
    void setPriceStr(const std::string& text) { priceText = text; }
    float getPrice() const { return price; }
    void setPrice(float amount) { price = amount; }
    /// Twice the price, written as the store writes it.
    std::string getRegularPriceStr() const;

    // For the developers' tools
    void changeLeftTime(int seconds);
    void resetLeftTime();

  private:
    std::string priceText = "¥600";
    float price = 600;
};

}  // namespace dov
