#pragma once

#include <cstdint>
#include <functional>
#include <string>

#include "engine/base/Ref.h"
#include "engine/event/Event.h"
#include "game/ui/AnswerWait.h"
#include "game/ui/ModalLayer.h"

namespace dov {

/// A member of popups that sell something for money: waits for the store's prices, and blocks the screen
/// during a purchase. InAppPurchaseManager delivers the purchase, and also notifies the player if the popup
/// has closed. `layer` is the popup's content layer.
class StoreVisit {
  public:
    StoreVisit();
    ~StoreVisit();

    /// Calls `ready` when the store's prices are known, which may be at once. If they can't be fetched, shows
    /// an alert and calls `giveUp` when it is dismissed.
    void fetchPrices(Node& layer, std::function<void()> ready, std::function<void()> giveUp);
    /// Starts a purchase. If an earlier one is paid but not delivered yet, only tells the player so.
    void buy(Node& layer, const std::string& productId, std::function<void(bool isDelivered)> answered);
    /// During a purchase the popup gets no taps, and must not close on the back key.
    bool isBuying() const { return static_cast<bool>(cover); }

  private:
    void finishPurchase(bool isDelivered);
    void extendDeadline();
    void checkDeadline();
    static void tellUnfinished(Node& layer);
    void release();

    AnswerWait priceWait;
    std::function<void()> onPrices;

    std::function<void(bool)> onPurchase;  // set until the purchase succeeds or fails
    ref<ModalLayer> cover;
    int64_t deadline = 0;  // as deviceClock::uptime
    bool isGameAway = false;
    Listeners listeners;
};

}  // namespace dov
