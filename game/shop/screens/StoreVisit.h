#pragma once

#include <cstdint>
#include <functional>
#include <string>

#include "engine/base/Ref.h"
#include "engine/event/Event.h"
#include "game/ui/AnswerWait.h"
#include "game/ui/ModalLayer.h"

namespace dov {

/// A popup's dealings with the phone's store, as a member of that popup: waiting for the prices, and holding
/// the screen during a purchase. It only waits and tells; InAppPurchaseManager delivers, also when the popup
/// is gone, and then confirms it, too. `layer` is the popup's content layer.
class StoreVisit {
  public:
    StoreVisit();
    ~StoreVisit();

    /// Calls `ready` when the store's prices are known, which may be at once. If they can't be had it says
    /// so, and calls `giveUp` when that alert is dismissed.
    void fetchPrices(Node& layer, std::function<void()> ready, std::function<void()> giveUp);
    /// Buys nothing while an earlier purchase is pending, but holds the screen again to wait for that one.
    void buy(Node& layer, const std::string& productId, std::function<void(bool isDelivered)> answered);
    /// Meanwhile the popup takes no taps, and must not close on the back key.
    bool isBuying() const { return static_cast<bool>(cover); }

  private:
    void finishPurchase(bool isDelivered);
    void extendDeadline();
    void checkPatience();
    void release();

    AnswerWait priceWait;
    std::function<void()> onPrices;

    std::function<void(bool)> onPurchase;  // until the purchase has its outcome
    ref<ModalLayer> cover;
    int64_t deadline = 0;
    bool isGameAway = false;
    Listeners listeners;
};

}  // namespace dov
